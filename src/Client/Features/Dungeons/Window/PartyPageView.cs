namespace Zererizoz.Client;

/// <summary>What the party and the sky page are made of: dungeons at the left, and at the right their parties or the members of one.</summary>
public sealed partial class PartyPageView : Behaviour
{
    [Child("Dungeon/Scroll View")] public Rows Dungeons;
    [Child("Party/Buttons/Button0")] public Button Main;
    [Child("Party/Buttons/Button1")] public Button Other;
    [Child("Party/Buttons/ButtonGroup/Button2")] public Button Advertise;
    [Child("Party/Buttons/ButtonGroup/ButtonChat")] public Button Chat;
    [Child("Party/Popup")] public CardMenu Menu;
    [Child("Party/ImageBg/Text")] Text heading;
    [Child("Party/ImageBg/Scroll View0")] Rows parties;
    [Child("Party/ImageBg/Scroll View1")] Rows members;
    [Child("Party/Text0")] SceneObject noParty;
    [Child("Party/Text1")] SceneObject advice;

    bool hasNone;

    public static void Offer(Button button, string key, Action act, bool isOn = true)
    {
        (button.Need<Text>("Text").Content, button.IsInteractable) = (Say(key), isOn);
        button.Does(act);
    }

    /// <summary>Another dungeon was chosen: whether it has parties isn't known before its list is there.</summary>
    public void AwaitParties() => noParty.Active = false;

    protected override void LateFrame()
    {
        App.Ui.ShowEmptiness(noParty, hasNone);
        advice.Active = noParty.Active;
    }

    public void ShowParties(List<DungeonParty> listed, Action<DungeonParty> join)
    {
        (heading.Content, parties.Object.Active, members.Object.Active, hasNone) = (Say("A07_TXT_912"), true, false, listed.Count == 0);
        Advertise.IsInteractable = false;
        parties.Show(listed, (PartyRow row, DungeonParty party) => row.Show(party, () => join(party)));
    }

    /// <summary>Free seats are shown too.</summary>
    public void ShowMembers(DungeonParty party, bool showsFp, Action<PDAccountHero, SceneObject> tapped)
    {
        (heading.Content, parties.Object.Active, members.Object.Active, hasNone) = (Say("A07_TXT_104", party.MasterName), false, true, false);
        var seats = Enumerable.Range(0, DungeonParty.MemberMaxCount).Select(party.MemberList.ElementAtOrDefault);
        members.Show(seats, (PartyMemberCard card, PDAccountHero member) =>
            card.Show(member, member?.accountHeroId == party.MasterId, showsFp, () => tapped(member, card.Object)));
    }
}

/// <summary>A party dungeon with what it asks and what it may bring. What the hero lacks is red.</summary>
public sealed partial class PartyDungeonCard : Behaviour
{
    sealed record Fact(string Key, string Value, bool IsLacking = false);

    [Child("ImageBg/Image")] Image picture;
    [Child("ImageTitle/Text")] Text title;
    [Child("TextList")] Rows facts;
    [Child("List")] Rows rewards;
    [Child("ImageDim")] SceneObject cover;
    [Child("ImageDim/Text")] Text requirement;
    [Child("CheckMark")] SceneObject mark;

    static Fact[] FactsOf(IPartyDungeon dungeon)
    {
        Fact quest = new("A07_TXT_123", $"{dungeon.RequiredMainQuestId}");
        Fact mount = new("A07_TXT_131", $"{dungeon.RequiredMountTier}", Hero.MountTierId < dungeon.RequiredMountTier);
        if (dungeon is SkyDungeon sky) return [quest, mount, new("A07_TXT_148", $"{sky.RequiredConsumeFp}", Hero.Fp < sky.RequiredConsumeFp)];
        var plays = (PlayMode)dungeon;
        return [quest, new("A07_TXT_078", Say("A07_TXT_080", plays.PlayCount, plays.MostPlays), plays.IsUsedUp), mount];
    }

    public void Show(IPartyDungeon dungeon, bool isChosen, Action tapped)
    {
        (title.Content, picture.Sprite, mark.Active) = (dungeon.Name, Config.LoadBundleAsset<Sprite>("gui_popupdungeon", dungeon.CardPicture), isChosen);
        facts.Show(FactsOf(dungeon), (Text line, Fact fact) => (line.Content, line.Need<Text>("Text").Content) =
            (Say(fact.Key), Dye.RedOrWhite(fact.IsLacking, fact.Value)));
        rewards.Show(dungeon.Rewards);
        (cover.Active, requirement.Content) = dungeon is SkyDungeon sky
            ? (!sky.isOpen, Say("A10_TXT_115", sky.RequiredMainQuestId))
            : (Hero.MainQuestId < dungeon.RequiredMainQuestId, Say("A07_TXT_081"));
        Get<Button>().Does(tapped);
    }
}

public sealed partial class PartyRow : Behaviour
{
    [Child("TextList/Text0")] Text master;
    [Child("TextList/Text1")] Text power;
    [Child("TextList/Text2")] Text count;
    [Child("Button")] Button join;

    public void Show(DungeonParty party, Action joined)
    {
        (master.Content, count.Content) = (Say("A07_TXT_104", party.MasterName), Say("A07_TXT_105", party.MemberCount, DungeonParty.MemberMaxCount));
        power.Content = party.RequiredBattlePower == 0 ? "" : Say("A07_TXT_087", $"{party.RequiredBattlePower:n0}");
        join.Does(joined);
    }
}

public sealed partial class PartyMemberCard : Behaviour
{
    [Child("PopupBackground")] Button taken;
    [Child("PopupBackground/Image")] Image face;
    [Child("PopupBackground/FaceFrame/Text")] Text heroName;
    [Child("PopupBackground/TextJob")] Text job;
    [Child("PopupBackground/Text")] Text power;
    [Child("PopupBackground/Text1")] Text fp;
    [Child("PopupBackground/Leader")] SceneObject crown;
    [Child("PopupBackground/Ready")] SceneObject ready;

    /// <param name="member">null for a free seat.</param>
    public void Show(PDAccountHero member, bool isLeader, bool showsFp, Action tapped)
    {
        taken.Object.Active = member != null;
        if (member == null) return;
        (face.Sprite, heroName.Content) = (NameCard.Face(member.heroId, member.faceId), member.name);
        (job.Content, power.Content) = (Config.DefaultCharacterList.Find(member.heroId)?.Name, Say("A07_TXT_088", $"{member.battlePower:n0}"));
        fp.Content = showsFp ? $"{Say("A07_TXT_158")} {Say("A07_TXT_153", member.fp)}" : "";
        (crown.Active, ready.Active) = (isLeader, !isLeader && member.partyDungeonReady);
        taken.Does(tapped);
    }
}

/// <summary>Asks how strong the members of a new party must be, at most as the hero is, and whether it starts by itself.</summary>
public sealed partial class CreatePartyDialog : ClosableDialog
{
    [Child("PopupBackground/Button")] public Button Create;
    [Child("PopupBackground/ImageBg/Text0/Toggle")] Toggle asksForPower;
    [Child("PopupBackground/ImageBg/Text0/Input Field")] Button field;
    [Child("PopupBackground/ImageBg/Text0/Input Field/Text")] Text shown;
    [Child("PopupBackground/ImageBg/Text1/Toggle")] Toggle autoStart;

    int power;

    public int RequiredPower => asksForPower.IsOn ? power : 0;
    public bool StartsByItself => autoStart.IsOn;

    protected override void Wake()
    {
        base.Wake();
        field.Does(() => NumberDialog.Open(this, new(Say("A07_TXT_110"), power, Hero.BattlePower) { Typed = Take }));
    }

    public void Begin()
    {
        asksForPower.IsOn = autoStart.IsOn = true;
        Take(Hero.BattlePower);
    }

    void Take(long typed) => (power, shown.Content) = ((int)typed, $"{typed:n0}");
}
