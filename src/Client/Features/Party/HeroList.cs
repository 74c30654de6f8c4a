namespace Zererizoz.Client;

/// <summary>A hero on a card of the party's window.</summary>
/// <param name="Key">of the party or the application that he stands for.</param>
public sealed record ListedHero(int Id, HeroBadge Badge, int LocationId, bool IsLeader = false, long Key = 0)
{
    public static string PowerText(int battlePower) => Say("A17_TXT_003", $"{battlePower:n0}");

    public static ListedHero Of(PartyMember member) => new(member.AccountHeroId,
        new(member.Name, member.CharacterId, member.FaceId) { Level = member.TotalLevel, Value = PowerText(member.BattlePower) },
        member.LocationId, Hero.MyParty.IsLeader(member.AccountHeroId));

    public static ListedHero Of(PDAccountHeroSimple hero) =>
        new(hero.id, new(hero.name, hero.heroId, hero.faceId) { Level = Levels.Total(hero.level, hero.tradition), Value = PowerText(hero.battlePower) },
            hero.locationId);

    /// <summary>An applicant shows his plain level.</summary>
    public static ListedHero Of(PDPartyApplication application)
    {
        var hero = Of(application.accountHero);
        return hero with { Key = application.id, Badge = hero.Badge with { Level = application.accountHero.level } };
    }

    public static ListedHero Of(PDPartyInstance party) => new(party.masterId,
        new(party.masterName, party.masterHeroId, party.masterFaceId)
        {
            Level = Levels.Total(party.masterLevel, party.masterTradition),
            Value = Say("A17_TXT_023", party.memberCount, Config.GameConfig.PartyMemberMaxCount),
        },
        party.masterLocationId, IsLeader: true, party.instanceId);
}

/// <summary>Heroes on pages of cards. A card opens a menu, whose items act on its hero.</summary>
public sealed partial class HeroList : Behaviour, IWakesFirst
{
    [Child("Cards")] PagedView cards;
    [Child("Buttons")] CardMenu menu;

    ListedHero selected;
    Action due;
    bool isFilled;

    /// <summary>The press by which the menu was opened, by its number.</summary>
    int openedBy;

    public readonly Signal MenuOpened = new();

    public CardMenu Menu => menu;

    protected override void Wake() => cards.PageChanged.On(this, _ => menu.Hide());

    public void On(int item, Action<ListedHero> act) => menu.On(item, this, () => act(selected));

    /// <summary>
    /// Takes a new list. The page in view stays. So does an open menu, under the player's finger: the cards are drawn anew once it is closed, or at once if its
    /// hero has gone.
    /// </summary>
    /// <param name="finish">adds to a card what only this list has.</param>
    public void Show(IEnumerable<ListedHero> heroes, Action<SceneObject, ListedHero> finish = null)
    {
        ListedHero[] list = [.. heroes];
        if (!Array.Exists(list, hero => hero.Id == selected?.Id)) menu.TakeAway();
        due = () => Draw(list, finish);
        DrawWhatIsDue();
    }

    protected override void Frame()
    {
        if (App.Ui.Presses != openedBy) menu.Hide(); // the player has turned to something else
        DrawWhatIsDue();
    }

    void DrawWhatIsDue()
    {
        if (due == null || menu.Object.Active) return;
        due();
        due = null;
    }

    void Draw(ListedHero[] heroes, Action<SceneObject, ListedHero> finish)
    {
        if (isFilled) cards.Refill(heroes, (Action<SceneObject, ListedHero>)Fill);
        else cards.Show(heroes, (Action<SceneObject, ListedHero>)Fill);
        isFilled = true;

        void Fill(SceneObject card, ListedHero hero)
        {
            card.Get<HeroCard>().Show(hero.Badge, hero.LocationId, nowhereKey: "A17_TXT_067", hero.IsLeader);
            card.Get<Button>().Does(() => Select(card, hero));
            finish?.Invoke(card, hero);
        }
    }

    void Select(SceneObject card, ListedHero hero)
    {
        (selected, openedBy) = (hero, App.Ui.Presses);
        if (hero.Id == Hero.CharacterAccountId) menu.Hide();
        else menu.Switch(card, toTheLeft: cards.IsLastOnPage(card));
        if (menu.Object.Active) MenuOpened.Raise();
    }
}
