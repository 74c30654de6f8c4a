/*
 * Shows the winner's statue of the arena or the guild battlefield and offers praise for gold or
 * diamonds. Init must come first: it fixes the type, connects the controls and draws the popup for
 * the first time. The toggle and the change of day then call DisplayInfo again. The popup sends no
 * request itself but raises PraiseStatue and InquiryHero for others to act on.
 */
using static Zererizoz.Client.GameUI;

namespace Zererizoz.Client;

/// <summary>Who stands on a statue, and what praising him brings.</summary>
public sealed partial class PopupStatueControl : Behaviour
{
    const string Statue = "PopupBackground/ImageStatue/", Bottom = "PopupBackground/BottomInfo/";

    /// <summary>With 0 for gold, or else for diamonds.</summary>
    public readonly Signal<StatueType, int> PraiseStatue = new();

    public readonly Signal<int> InquiryHero = new();

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/ModelBox/Model")] ModelView model;
    [Child(Statue + "ImageInfo/TextNm")] Text name;
    [Child(Statue + "ImageInfo/TextBp")] Text power;
    [Child(Statue + "ImagePraise/Toggle1")] Toggle diamonds;
    [Child(Statue + "ImagePraise/ButtonPraise")] Button praise;
    [Child(Bottom + "ImageInfo/Text")] Text offer;
    [Child(Bottom + "ImagePraiseCount/TextCount")] Text count;
    [Child(Bottom + "Button")] Button details;

    StatueType shownType;

    /// <summary>
    /// The same numbers go to PriceOf and out with PraiseStatue, so the three must agree.
    /// </summary>
    int Currency => diamonds.IsOn ? 1 : 0;
    /// <summary>
    /// Looked up at each use, so a statue replaced in Config appears at the next display. It must
    /// not be null when the popup is drawn.
    /// </summary>
    WinnerStatue Winner => shownType == StatueType.GUILD ? Config.GuildBattlefieldStatue : Config.ArenaStatue;

    public static bool MayPraise(StatueType type) => type == StatueType.GUILD ? Hero.PossibleGuildBattlefieldStatuePraise : Hero.PossiblePraise;

    public static Cost PriceOf(int kind) =>
        kind == 0 ? new(Money.TotalGold, Config.GameConfig.PraiseTotalGold) : new(Money.Dia, Config.GameConfig.PraiseUnOwnDia);

    public void Init(StatueType type)
    {
        (shownType, title.Content) = (type, Say(type == StatueType.GUILD ? "A32_NAME_002" : "A32_NAME_001"));
        diamonds.Changed.On(this, _ => DisplayInfo());
        // A new day can change whether praise is possible, so the count is drawn again.
        Ui.DayChange.Begun.On(this, DisplayInfo);
        praise.Does(() => PraiseStatue.Raise(type, Currency));
        details.Does(() => InquiryHero.Raise(Winner.AccountHeroId));
        DisplayCharacter();
        DisplayInfo();
    }

    public void DisplayCharacter() => model.ShowHero(Winner.Look);

    public void DisplayInfo()
    {
        var rules = Config.GameConfig;
        var (key, exp, fame) = Currency == 0
            ? ("A32_TXT_006", rules.PraiseTotalGoldExp, rules.PraiseTotalGoldFame) : ("A32_TXT_007", rules.PraiseUnOwnDiaExp, rules.PraiseUnOwnDiaFame);
        // Experience grows with tradition: a base of 1,000 gives 1,000 at tradition 0 and 3,000 at
        // 2. The 1L makes the product a long, so it can't overflow an int.
        offer.Content = Say(key, $"{PriceOf(Currency).Amount:n0}", $"{exp * (Hero.Tradition + 1L):n0}", $"{fame:n0}");
        (name.Content, power.Content) = (Say("A32_TXT_001", Winner.Level, ColorUtility.Literal(Winner.Name)), Say("A32_TXT_002", $"{Winner.BattlePower:n0}"));
        // Shows praises used out of one: 0 while praise is possible, otherwise 1.
        count.Content = Say("A32_TXT_008", MayPraise(shownType) ? 0 : 1, 1);
    }

    // --- Called by name only ---

    public void SleepModelCamera() => model.IsAsleep = true;
    public void RevivalModelCamera() => model.IsAsleep = false;
}
