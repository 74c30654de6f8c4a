namespace Zererizoz.Client;

/// <summary>All that the hero has an amount of, and the way to more of it.</summary>
public sealed partial class ResourcePage : CharacterPage
{
    /// <summary>A resource is known by its place here. No way leads to the first.</summary>
    static readonly (Money Money, string Key)[] All =
    [
        (Money.Gold, "A03_TXT_369"), (Money.OwnGold, "A03_TXT_370"), (Money.Dia, "A03_TXT_371"), (Money.OwnDia, "A03_TXT_372"),
        (Money.MagicPowder, "A03_TXT_373"), (Money.AchievePoint, "A03_TXT_374"), (Money.FamePoint, "A03_TXT_375"), (Money.StarEssence, "A03_TXT_376"),
        (Money.Heart, "A03_TXT_377"), (Money.BeadPowder, "A03_TXT_378"),
    ];

    [Child("ImageBackground/Content")] Rows list;

    public override void Enter() => list.Show(Enumerable.Range(0, All.Length), (SceneObject row, int id) =>
    {
        var (money, key) = All[id];
        (row.Need<Image>("Icon").Sprite, row.Need<Text>("Text").Content) = (money.Icon(), Say(key));
        row.Need<PurseView>("ImageItemBg").Money = money;
        row.Need("Button").Active = id > 0;
        row.Need<Button>("Button").Does(() => Window.GoResource.Raise(id));
    });
}
