using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class PartyTests : IDisposable
{
    const string Mark = "PanelCharacterInfo/ButtonParty/ContentsNoticeMark", Alert = "PopupAlert/PopupBackground";

    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    bool IsFreeResident(AccountHero hero) => game.Realm.World.Find(hero.AccountHeroId) is { IsResident: true, Party: null };

    void AssertMembers(int count) => game.Until(() => TextOf("PanelCharacterInfo/ButtonParty/Text") == Say("A02_BTN_003", count), seconds: 2);

    [Fact]
    public void Somebody_of_the_town_follows_an_invitation_from_his_menu()
    {
        var guest = Scene.HeroDataManager.Values.First(IsFreeResident);
        Ui.TargetPanels.OpenTargetPlayerInfo(guest);
        Press("PanelGame/TargetPlayer");
        Press("PanelGame/TargetPlayer/ImageMenu/ImageBg/ButtonInvite");
        game.Until(() => Own.MyParty != null);
        AssertMembers(1);
        Assert.False(IsShown(Mark));

        game.UntilToast("A17_TXT_079", guest.Name);
        AssertMembers(2);
        Assert.True(IsShown(Mark));
        Requests.SendPartyInvite(guest.AccountHeroId);
        game.UntilToast("A17_TXT_064");
    }

    OtherPlayer InvitedBySomebody()
    {
        var host = new OtherPlayer(game);
        host.Ask<PartyInviteResponseBody>(new PartyInviteCommandBody { accountHeroId = Scene.PlayerId });
        Assert.Equal((host.Id, "Rowan"), (Own.PartyInvitationMasterId, Own.PartyInvitationMasterName));
        return host;
    }

    [Fact]
    public void Who_accepts_is_in_the_party_and_leads_it_when_the_host_has_gone()
    {
        using var host = InvitedBySomebody();
        Press($"{Alert}/ButtonApply");
        game.UntilToast("A17_TXT_075");
        AssertMembers(2);
        Assert.Equal((host.Id, 0, true, false), (Own.MyParty.LeaderId, Own.PartyInvitationInstanceId, IsShown(Mark), IsShown(Alert)));

        host.Ask<HeroLogoutResponseBody>(new HeroLogoutCommandBody());
        Assert.True(Own.MyParty.IsLeader(Own.CharacterAccountId));
    }

    [Fact]
    public void Closing_the_invitation_declines_it()
    {
        using var host = InvitedBySomebody();
        Press($"{Alert}/ButtonClose");
        game.UntilToast("A17_TXT_078");
        Assert.Equal("Mirabel", Assert.Single(host.Heard<SEBPartyInvitationRejectEventBody>()).accountHeroName);
        Assert.Equal((null, 0), (Own.MyParty, Own.PartyInvitationMasterId));
    }

    [Fact]
    public void An_invitation_lapses_without_an_answer_and_is_remembered()
    {
        using var host = InvitedBySomebody();
        game.Seconds(10.1f);
        Assert.Equal((false, host.Id), (IsShown(Alert), Own.PartyInvitationMasterId));
        Assert.Empty(host.Heard<SEBPartyInvitationRejectEventBody>());
        Ui.SendPartyInvitationAccept(Own.PartyInvitationInstanceId);
        game.UntilToast("A17_TXT_057");
    }

    [Fact]
    public void Where_invitations_are_quiet_only_the_mark_tells_of_them()
    {
        Config.GameConfig.PartyInvitationPopupDisplayed = false;
        using var host = InvitedBySomebody();
        Assert.Equal((false, true), (IsShown(Alert), IsShown(Mark)));
        Press("PanelCharacterInfo/ButtonParty");
        Assert.False(IsShown(Mark));
    }

    [Fact]
    public void The_party_knows_where_its_members_are_until_they_leave()
    {
        using var other = new OtherPlayer(game);
        other.JoinParty();
        var member = Own.MyParty.GetPartyMember(other.Id);
        var there = member.position + 3 * Vector3.UnitZ;
        other.Tell(new CEBHeroMoveEventBody { position = there });
        game.Seconds(1);
        Assert.Equal((true, there), (member.IsSamePlace, member.position));

        game.TravelTo(1);
        game.Seconds(1);
        Assert.False(member.IsSamePlace);
        game.TravelTo(0);
        game.Seconds(1);
        Assert.True(member.IsSamePlace);

        other.Ask<HeroLogoutResponseBody>(new HeroLogoutCommandBody());
        AssertMembers(1);
    }

    /// <summary>It may come a while after the refusal.</summary>
    [Fact]
    public void The_reply_to_a_refusal_leaves_another_question_open()
    {
        Ui.SendPartyInvitationReject(partyInstanceId: 4);
        Ui.Alert("And now?", "Go on", () => { });
        game.UntilToast("A17_TXT_078");
        Assert.Equal("And now?", game.Started.Question);
    }

    public enum PartyEnd { Left, SentOut, OverWithoutLink }

    [Theory, InlineData(PartyEnd.Left), InlineData(PartyEnd.SentOut), InlineData(PartyEnd.OverWithoutLink)]
    public void Without_a_party_no_companion_is_on_the_map(PartyEnd end)
    {
        using var other = InvitedBySomebody();
        Press($"{Alert}/ButtonApply");
        bool IsOnMap() => Engine.SceneObject.Named($"partyMemberIcon_{other.Id:0000}") != null;
        game.Until(IsOnMap, 2);
        switch (end)
        {
            case PartyEnd.Left: game.Ask(Requests.SendPartyExit); break;
            case PartyEnd.SentOut: other.Ask<PartyBanishResponseBody>(new PartyBanishCommandBody { targetMemberId = Scene.PlayerId }); break;
            case PartyEnd.OverWithoutLink:
                game.LoseLink();
                other.Ask<PartyExitResponseBody>(new PartyExitCommandBody());
                game.Reconnect();
                break;
        }
        game.Settle();
        Assert.Equal((null, false), (Own.MyParty, IsOnMap()));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_loses_his_link_is_in_his_party_again_when_he_is_back(bool hasPlayer)
    {
        using var other = new OtherPlayer(game);
        if (hasPlayer) other.JoinParty();
        else
        {
            Requests.SendPartyInvite(Scene.HeroDataManager.Values.First(IsFreeResident).AccountHeroId);
            game.Until(() => Own.MyParty is { MemberCount: 2 });
        }
        game.CutLinkInTown();
        AssertMembers(2);
        game.Until(() => Own.MyParty.LeaderName == "Mirabel", seconds: 2);
        game.AssertHeraldSaid("You lead the party now.");

        // Who leaves by himself has left.
        game.Ask(Requests.SendPartyExit);
        game.CutLinkInTown();
        Assert.Null(Own.MyParty);
    }

    [Fact]
    public void Nobody_takes_the_place_of_a_friend_whose_link_has_broken()
    {
        using var bruno = game.Join("Bruno");
        game.TakeAlong(bruno);
        game.TakeTurn();
        int[] residents = [.. game.Realm.World.Residents.Where(person => person.Party == null).Select(person => person.Hero.Id).Take(3)];
        foreach (int resident in residents[..2]) Requests.SendPartyInvite(resident);
        game.Until(() => Own.MyParty.MemberCount == Config.GameConfig.PartyMemberMaxCount);
        bruno.LoseLink();
        game.Until(() => Own.MyParty.MemberCount == Config.GameConfig.PartyMemberMaxCount - 1);
        Requests.SendPartyInvite(residents[2]);
        game.Seconds(5);
        bruno.Reconnect();
        AssertMembers(Config.GameConfig.PartyMemberMaxCount);
    }

    /// <summary>A resident may have joined them meanwhile.</summary>
    void AssertTogether()
    {
        game.Until(() => Own.MyParty is { LeaderName: "Mirabel" }, seconds: 2);
        Assert.Single(Own.MyParty.PartyMemberList, member => member.Name == "Bruno");
    }

    [Fact]
    public void A_party_outlasts_the_links_of_all_its_members()
    {
        using var bruno = game.Join("Bruno");
        game.TakeAlong(bruno);
        game.LoseLink();
        bruno.LoseLink();
        game.Seconds(2);
        bruno.Reconnect();
        game.Reconnect();
        AssertTogether();
    }

    [Fact]
    public void A_party_of_friends_outlasts_the_realms_restart()
    {
        using var bruno = game.Join("Bruno");
        game.TakeAlong(bruno, LootSharing.ByDice);
        game.Seconds(1);
        game.Restart();
        bruno.Restart();
        game.Seconds(1);
        AssertTogether();
        Assert.Equal(LootSharing.ByDice, Own.MyParty.DistributeType);
    }

    [Fact]
    public void A_party_does_not_wait_for_a_hero_who_is_deleted()
    {
        var companion = game.Realm.World.Residents[0];
        Requests.SendPartyInvite(companion.Hero.Id);
        game.Until(() => companion.Party != null);
        game.LoseHero();
        game.Seconds(1);
        Assert.Null(companion.Party);
    }

    [Fact]
    public void An_invitation_to_a_hero_who_is_deleted_lapses_like_others()
    {
        using var host = InvitedBySomebody();
        game.LoseHero();
        game.Seconds(game.Realm.Data.Tables.gameConfig.partyInvitationLifetime + 1);
        Assert.Contains(host.Heard<SEBChatEventBody>(), line => line.message == "Mirabel hasn't answered your invitation.");
    }

    [Fact]
    public void Nobody_has_left_the_party_because_the_realm_closes()
    {
        using OtherPlayer first = new(game), second = new(game, "Bruno");
        first.JoinParty();
        second.JoinParty();
        game.Restart(meanwhile: () => Assert.Empty(second.HeardLast<SEBChatEventBody>()));
    }

    [Fact]
    public void An_invitation_outlasts_the_link_of_who_sent_it()
    {
        using (InvitedBySomebody()) { }
        game.Settle();
        Press($"{Alert}/ButtonApply");
        game.Until(() => Own.MyParty != null, 2);
        AssertMembers(1);
    }

    [Fact]
    public void An_application_outlasts_the_link_of_who_sent_it()
    {
        using var other = new OtherPlayer(game);
        long party = other.Ask<PartyCreateResponseBody>(new PartyCreateCommandBody()).Body.instanceId;
        game.Ask(() => Requests.SendPartyApply(party));
        game.LoseLink();
        other.Ask<PartyAcceptResponseBody>(new PartyAcceptCommandBody { appId = other.Heard<SEBPartyApplicationReceivedEventBody>().Single().appId });
        game.Reconnect();
        AssertMembers(2);
    }

    [Fact]
    public void Others_see_him_recover_when_he_drinks_a_potion()
    {
        using var other = new OtherPlayer(game, prepare: hero => new Bag(hero).Put(Items.SmallPotion, 1));
        other.Saved.Self.hp = 10;
        HpPotions.OnHurt(game.Realm, other.Saved.Player);
        game.Settle();
        Assert.True(other.Saved.Self.hp > 10);
        Assert.Equal(other.Saved.Self.hp, Scene.FindHeroData(other.Id).Hp);
    }

    [Fact]
    public void Applications_are_news_for_the_leader_only_and_the_banished_have_none()
    {
        Own.MyParty = new(1) { LeaderId = 404 };
        Ui.EventPartyApplicationReceived();
        Assert.False(IsShown(Mark));
        Own.MyParty.LeaderId = Own.CharacterAccountId;
        Ui.EventPartyApplicationReceived();
        Assert.True(IsShown(Mark));

        Own.MyParty = null;
        Ui.EventPartyMemberBanished();
        Assert.False(IsShown(Mark));
    }

    [Fact]
    public void Whoever_hands_the_party_over_is_no_longer_asked_to_look_at_applications()
    {
        const string waiting = "PanelPopupParty/PopupBackground/Display0/InParty/ButtonStandBy/ContentsNoticeMark";
        using var bruno = game.Join("Bruno");
        game.TakeAlong(bruno);
        game.TakeTurn();
        Press("PanelCharacterInfo/ButtonParty");
        game.Seconds(1);
        Requests.EventPartyApplicationReceived(new() { appId = 1 });
        Assert.True(IsShown(waiting));
        game.Ask(() => Requests.SendPartyChangeMaster(bruno.Saved.Id));
        game.Seconds(1);
        Assert.False(Own.MyParty.IsLeader(Own.CharacterAccountId));
        Assert.False(IsShown(waiting));
    }
}
