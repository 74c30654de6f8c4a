namespace Zererizoz.Client;

/// <summary>Who stands on a statue, and what praising him brings.</summary>
public sealed partial class PopupStatueControl : Behaviour
{
    /// <summary>With 0 for gold, or else for diamonds.</summary>
    public readonly Signal<GameUI.StatueType, int> PraiseStatue = new();

    public readonly Signal<int> InquiryHero = new();
    public readonly Signal<string> PlaySound = new();

    public void Init(GameUI.StatueType type) => NotBuilt();
}
