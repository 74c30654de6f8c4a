namespace Zererizoz.Client;

// Who the hero is.
public partial class Character
{
    public int CharacterAccountId { get; set; }
    public int CharacterId { get; set; } // the class
    public int FaceId { get; set; }
    public string Name { get; set; }
    public bool IsGM { get; set; }
    public AccountHero MyAccountHero { get; set; }
    public int PlaceId { get; set; } // to enter once the next scene has loaded; 0 for none

    public int ParentHeroId => Config.GetParentHeroId(CharacterId);
    public bool IsAdvanced => CharacterId > 4;

    /// <summary>The hero may not chat, or not play, for the time being.</summary>
    public bool IsBlocked(int type)
    {
        var now = Config.GameConfig.GetCurrentServerTime();
        return Config.AccountHeroBlockList.Exists(block =>
            block.AccountHeroId == CharacterAccountId && block.Type == type && block.BlockTime >= now);
    }

    /// <summary>In the colour that shows how many others the hero has killed.</summary>
    public string ColoredName => ChaoticStep is { } step ? $"<color={step.ColorCode}>{Name}</color>" : Name;
}
