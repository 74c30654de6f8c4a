/*
 * Plays the party rooms of the dungeon modes from founding or joining to setting out, mostly
 * through the client's own buttons, and checks what the screen shows against what the realm behind
 * it holds. A test gets its own game from Veteran, moves time on with Until and Seconds, and then
 * compares the seats on screen, Own and the realm's room. Press, Seated and Own name no player, so
 * a test with two of them calls TakeTurn before it acts or looks for the other one. Some steps go
 * past the screen, straight to the room, the saved hero or the link, to bring about states that
 * the buttons don't offer.
 */
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.PlayedParty;

namespace Zererizoz.Client.Tests;

public sealed class PartyRoomTests
{
    /// <summary>
    /// Buttons of the question that comes before leaving a room: Button0 leaves, Button1 stays.
    /// </summary>
    const string Question = Popups + "PopupExit/PopupBackground/Buttons/";

    /// <summary>
    /// Pressing a seat opens the menu whose item is pressed next. Seats count from 0, where the
    /// master sits; item 1 banishes the member and item 2 makes him the master.
    /// </summary>
    static void Rule(int seat, int item)
    {
        Press(Seat(seat));
        Press($"{Page}Party/Popup/ButtonMenuItem{item}");
    }

    [Fact]
    public void A_master_advertises_banishes_and_hands_over()
    {
        using var game = Veteran();
        game.Found(Venture.FallenCity);
        Press(Advertise);
        game.Until(() => Seated.Length == 4, 8);
        Assert.False(CanPress(Advertise));
        Press(Main);
        game.Until(() => Toasts.Contains(Say("A07_TXT_091")), 1);

        string[] before = Seated;
        Rule(1, item: 1);
        // Another seat is chosen before the banishment is answered. Seat 1 must still be the one
        // that empties, which leaves the old seats 0, 2 and 3.
        Press(Seat(2)); // the reply is about the other one
        game.Until(() => Seated.SequenceEqual([before[0], before[2], before[3]]), 2);
        // Seat 2 now holds before[3], as the others have moved up. As the new master he goes to
        // the front and the rest keep their order; Take(3) allows for a newcomer behind them.
        Rule(2, item: 2);
        game.Until(() => Seated.Take(3).SequenceEqual([before[3], before[0], before[2]]), 2);
        Assert.Equal((before[3], Say("A07_BTN_078")), (game.Room.Master.Hero.Self.name, TextOf(Main + "/Text")));

        // Only the master rules.
        Requests.SendPartyDungeonBanishMember(game.Room.Master.Hero.Id);
        // Both commands are sent without their buttons, so it is up to the realm to ignore them:
        // the master stays and no advertisement begins.
        Scene.SendGenericCommand(new PartyDungeonAdvertiseCommandBody());
        game.Settle();
        Assert.Equal((before[3], false), (game.Room.Master.Hero.Self.name, CanPress(Advertise)));
        game.Seconds(8);
        Assert.True(game.Room.IsRoom); // nobody sets out with a hero who isn't ready
    }

    [Fact]
    public void Who_becomes_the_master_can_advertise_though_nobody_comes()
    {
        using var game = Veteran();
        game.JoinQuickly(Venture.FallenCity);
        Assert.False(CanPress(Advertise));
        // The event alone has to unlock the button. No member comes or goes with it that could
        // redraw the seats.
        game.Room.Tell(new SEBPartyDungeonMasterChangedEventBody { masterId = game.Saved.Id });
        game.Until(() => CanPress(Advertise), 1);
    }

    [Fact]
    public void Nobody_gathers_parties_for_two_modes_at_a_time()
    {
        using var game = Veteran();
        game.Browse(Venture.FallenCity);
        // The names are copied at once; a lazy query would read the list only after the second
        // Browse.
        string[] masters = [.. Config.FallenCity.DungeonPartyList.Select(party => party.MasterName)];
        game.Browse(Venture.SkyDungeon, sky: 1);
        // Without this count an empty list would pass the next check and prove nothing.
        Assert.Equal(4, masters.Length);
        Assert.DoesNotContain(Ui.DungeonPopup.ChosenSky.DungeonPartyList, party => masters.Contains(party.MasterName));
    }

    [Fact]
    public void That_nobody_looks_for_members_is_said_only_once_it_is_known()
    {
        using var game = Veteran();
        game.Browse(Venture.FallenCity);
        string none = Page + "Party/Text0";
        Requests.ResponseFallenCityList(new() { items = [] });
        game.Until(() => IsShown(none));
        // With the cable silent the next card's list stays unanswered, so the client doesn't know
        // whether it is empty and must take the text away.
        game.Cable.IsSilent = true;
        Press(DungeonCard(1));
        game.Seconds(0.5f);
        Assert.False(IsShown(none));
        game.Cable.IsSilent = false;
    }

    [Fact]
    public void A_refused_advertisement_starts_no_timer()
    {
        using var game = Veteran();
        game.Found(Venture.FallenCity);
        // Set on the realm's side after founding, so the button can still be pressed and the
        // refusal comes as an answer.
        game.Saved.Of<PartyAdvertisement>().Last = game.Realm.Now;
        Press(Advertise);
        game.UntilToast("A22_TXT_039");
        Assert.Equal((true, null), (CanPress(Advertise), Ui.PartyAdvertising.ButtonTimer));
    }

    [Fact]
    public void A_room_is_that_of_its_request_whatever_was_chosen_since()
    {
        using var game = Veteran();
        game.Browse(Venture.SkyDungeon);
        Press(Other);
        Press(NewParty + "ImageBg/Text0/Input Field");
        foreach (string key in (string[])["9", "9", "Del", "Ok"]) Press($"PopupCalculator/PopupBackground/NumberList/Button{key}");
        Press(NewParty + "Button");
        // Another dungeon is chosen before the room is there. The room, the hero and the popup
        // must all end up with dungeon 2, for which the request was made.
        Press(DungeonCard(0));
        game.Until(() => Own.IsDungeonParty);
        Assert.Equal((2, 2, 2), (game.Room.Id, Own.SkyDungeonId, Ui.DungeonPopup.ChosenSky.DungeonId));
        // Del takes the last digit off, just as the integer division does: 12345 would become
        // 1234.
        Assert.Equal(Own.BattlePower / 10, game.Room.Founding.RequiredPower); // the pad stops at his own
    }

    [Fact]
    public void A_full_and_ready_party_starts_by_itself()
    {
        using var game = Veteran();
        game.Browse(Venture.CursedDock);
        Press(Other);
        Press(NewParty + "Button");
        game.Until(() => Own.IsDungeonParty);
        Press(Advertise);
        // Main is not pressed here: the last seat taken is what starts the run.
        game.Until(() => !game.Room.IsRoom, 15);
        Assert.Equal(5, game.Room.Members.Count(member => member.Own.battlePower >= Own.BattlePower));
        Assert.All(game.Room.Beside(game.Part), other =>
        {
            var resident = game.Realm.FindHero(other.accountHeroId);
            // What the client is told of a resident must match his own values; one without a guild
            // compares null with null.
            Assert.Equal((HeroValues.BattlePower(game.Realm.Data, resident), resident.Guild?.Name), (other.battlePower, other.guildName));
        });
    }

    [Fact]
    public void Residents_leave_a_seat_to_those_who_go_with_the_leader_and_he_finds_the_room_in_the_chat()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        mirabel.TakeAlong(bruno);
        mirabel.TakeTurn();
        mirabel.Found(Venture.FallenCity);
        // A minute is far more than the residents need to fill four seats, so the fifth is being
        // kept and not merely still empty.
        mirabel.Seconds(60);
        Assert.Equal(4, Seated.Length);

        bruno.TakeTurn();
        bruno.FollowTheLink();
        bruno.Until(() => Own.IsDungeonParty);
        Assert.Equal((5, "Mirabel"), (Seated.Length, Seated[0]));
    }

    [Fact]
    public void Residents_set_out_though_somebody_comes_and_goes()
    {
        using var game = Veteran();
        using var restless = new OtherPlayer(game);
        game.JoinQuickly(Venture.FallenCity);
        var room = game.Room;
        room.SwitchReady(game.Part);
        for (int second = 0; second < 300 && room.IsRoom; second++)
        {
            // He takes a seat and gives it up within the same step, at seconds 0, 50, 100 and so
            // on, six times at most. These visits must not put off the start for good.
            if (second % 50 == 0) room.Leave(room.Seat(restless.Saved.Player));
            game.Seconds(1);
            restless.Heard<SEBChatEventBody>(); // his game goes on, too
        }
        Assert.False(room.IsRoom);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_full_rooms_seat_waits_for_who_steps_out_or_is_cut_off(bool isCutOff)
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        mirabel.TakeTurn();
        mirabel.Found(Venture.SecretChamber);
        var room = mirabel.Room;
        bruno.TakeTurn();
        bruno.Join(room);
        Assert.Equal(room, bruno.Room);
        // The room has to be full first, since the test is about whether a resident takes the seat
        // that becomes free.
        mirabel.Until(() => room.Members.Count() == PartyRun.Seats, 60);

        mirabel.TakeTurn();
        if (isCutOff) mirabel.CutLinkInTown();
        else
        {
            Press(Other);
            mirabel.UntilIn(0);
        }
        mirabel.Seconds(20);
        // Four after 20 seconds: nobody has taken the seat, and the room has neither closed nor
        // set out.
        Assert.Equal((true, 4), (room.IsRoom, room.Members.Count()));
        mirabel.Join(room);
        Assert.Equal(room, mirabel.Room);
    }

    [Fact]
    public void A_residents_party_sets_out_however_often_somebody_comes_and_goes()
    {
        using var game = Veteran();
        game.JoinQuickly(Venture.SecretChamber);
        var (room, restless) = (game.Room, game.Realm.World.Residents[0].Hero);
        Assert.True(room.Master.IsResident);
        Press(Main);
        game.Until(() =>
        {
            // Repeated at each check of the wait, so a start that waits for a quiet moment would
            // never come.
            room.KeepSeat(restless);
            return !room.IsRoom;
        }, 200);
    }

    [Fact]
    public void Residents_never_set_out_alone()
    {
        using var game = Veteran();
        game.JoinQuickly(Venture.SecretChamber);
        var room = game.Room;
        game.LoseLink();
        // The tuple is evaluated from left to right, so IsRoom is read after the attempt to
        // launch.
        Assert.Equal((false, true), (room.Launch(), room.IsRoom));
    }

    [Fact]
    public void A_refused_hero_hears_why_and_sees_the_list_again()
    {
        using var game = Veteran();
        game.Browse(Venture.CursedDock);
        Press(RowOf(Venture.CursedDock, party => party.MemberCount == DungeonParty.MemberMaxCount));
        game.UntilToast("A07_TXT_086");
        Press(RowOf(Venture.CursedDock, party => party.RequiredBattlePower > Own.BattlePower));
        game.UntilToast("A07_TXT_109");

        // Two calls use up the day's two plays.
        game.Realm.Today(game.Saved).TryAdd("CursedDockPlays", 2);
        game.Realm.Today(game.Saved).TryAdd("CursedDockPlays", 2);
        // This party has room and asks for no more power than he has, so only the used-up plays
        // can refuse him.
        Press(RowOf(Venture.CursedDock, party => party.MemberCount < DungeonParty.MemberMaxCount && party.RequiredBattlePower <= Own.BattlePower));
        game.UntilToast("A07_TXT_125");
        // Earlier list requests are forgotten, so the wait ends only with a new one.
        game.Sent.Clear();
        game.Until(() => game.Sent.Contains(ClientCommandName.kCommand_CursedDockList), 4);
        Assert.Equal((0, null), (Own.InDungeonInfo.PartyInstanceId, game.Part));
    }

    [Theory, InlineData("close"), InlineData("back"), InlineData("banished")]
    public void Nobody_stays_in_a_room_that_he_does_not_see(string way)
    {
        using var game = Veteran();
        game.JoinQuickly(Venture.SkyDungeon);
        Press(Frame + "Toggles/Toggle0");
        Press(Question + "Button1");
        // Answering no leaves the party page chosen and him in the last seat, behind at least one
        // other.
        Assert.True(IsOn(Frame + "Toggles/Toggle3") && Seated is [_, .., "Mirabel"]);
        if (way == "banished") game.Room.Banish(game.Part);
        else
        {
            if (way == "back") game.PressBack();
            else Press(Frame + "ButtonClose");
            Press(Question + "Button0");
        }
        game.Until(() => Own.InDungeonInfo.Location == PlayerLocation.Town && game.IsIn(0));
        Assert.Equal((0, false, null), (Own.InDungeonInfo.PartyInstanceId, Own.IsDungeonParty, game.Part));
        // With its only player gone, the residents' room goes as well.
        Assert.Empty(game.Realm.World.Runs);
    }

    [Fact]
    public void Closing_all_windows_takes_nobody_out_of_his_party()
    {
        using var game = Veteran();
        game.Found(Venture.CursedDock);
        Ui.OpenChatPopup();
        // A forced join closes the windows but is turned down with a message, and it must not
        // bring up the question about leaving.
        Assert.Equal(Config.Dic["A04_TXT_025"], game.Ask(() => Ui.ForcedJoin.JoinParty(PopupDungeonControl.PartyPage, 1, game.Room.Id)));
        Assert.Equal((false, false), (IsShown("PanelPopupChat"), IsShown(Question + "Button0")));
        Ui.OpenChatPopup();
        game.PressBack();
        Assert.Equal((false, false), (IsShown("PanelPopupChat"), IsShown(Question + "Button0")));
        // Each step back undoes one layer: first the chat, then the question comes up, then it
        // closes again with him still in the party.
        game.PressBack();
        Assert.True(IsShown(Question + "Button0"));
        game.PressBack();
        Assert.Equal((false, true), (IsShown(Question + "Button0"), game.Room.IsRoom && Own.IsDungeonParty));
    }

    [Fact]
    public void Some_refusals_keep_the_hero_in_his_party_and_others_let_him_go()
    {
        using var game = Veteran();
        game.Found(Venture.FallenCity);
        (ResponseBody Exit, short Code, bool Stays)[] refusals =
        [
            (new FallenCityExitResponseBody(), 1, true), (new SecretChamberExitResponseBody(), 101, true), (new SkyDungeonExitResponseBody(), 102, true),
            (new FallenCityExitResponseBody(), 102, false),
        ];
        foreach (var (exit, code, stays) in refusals)
        {
            Scene.OnOperationResponse(new(0, code, "", Envelope.Reply(exit.Name)));
            // Name and code stand on both sides only so that a failure tells which row it was.
            Assert.Equal((exit.Name, code, stays), (exit.Name, code, Own.InDungeonInfo.PartyInstanceId != 0 && !Ui.IsSceneChanging));
        }
    }

    [Theory, InlineData(1), InlineData(30)]
    public void Who_loses_his_link_in_the_room_is_asked_in_again(int secondsInRoom)
    {
        using var game = Veteran();
        game.Found(Venture.CursedDock);
        game.Seconds(secondsInRoom);
        var room = game.Room;
        game.CutLinkInTown();
        Assert.Null(game.Part);
        game.Seconds(2);
        game.FollowTheLink();
        game.Until(() => Own.IsDungeonParty);
        Assert.Same(room, game.Part.Run);
        Assert.True(room.IsRoom);

        // A resident has led the room for him.
        game.Until(() => room.Master == game.Part, 3);
        game.Seconds(2.5f);
        bool isFull = room.Members.Count() == PartyRun.Seats; // then it starts by itself
        if (!isFull) Press(Main);
        game.Until(() => !room.IsRoom, 10);
    }

    [Fact]
    public void Who_goes_with_a_hero_on_his_quest_finds_a_place_in_the_dock_after_its_start()
    {
        // Any quest that leads into the dock will do; it is looked up so that the test doesn't
        // depend on a quest's number.
        int quest = Quests.FirstThat(goal => goal.Continent == (int)QuestWay.CursedDock);
        using var mirabel = Veteran((_, hero) => hero.Of<StoryProgress>().QuestId = quest);
        using var bruno = mirabel.Join("Bruno");
        mirabel.TakeAlong(bruno);
        mirabel.TakeTurn();
        mirabel.UntilInside(Ui.SendCursedDockCreate);
        var run = mirabel.Room;
        mirabel.Until(() => run.Phase == Phase.Playing, 60);
        // The run has begun with four, so Bruno's seat is kept beyond the start.
        Assert.Equal(4, run.Members.Count());

        bruno.TakeTurn();
        bruno.FollowTheLink();
        bruno.Until(() => Scene is PartyDungeonController && Ui.IsMovable, 30);
        Assert.Equal((run, 5), (bruno.Part.Run, run.Members.Count()));
    }

    [Fact]
    public void A_residents_advertisement_leads_into_his_room()
    {
        using var game = Veteran();
        // No one is asked for this advertisement; it comes from a resident in his own time, hence
        // the long wait.
        game.Until(() => Own.PartyDungeonAdvertiseTime != default, 240);
        game.FollowTheLink();
        game.Until(() => Own.IsDungeonParty);
        Assert.Equal((4, game.Room.Master.Hero.Self.name), (Seated.Length, Seated[0]));
    }

    [Theory, InlineData("locked"), InlineData("refused")]
    public void A_link_that_gets_no_list_leads_into_no_party_later(string list)
    {
        using var game = Veteran();
        game.Browse(Venture.CursedDock);
        long party = Config.CursedDock.DungeonPartyList[1].InstanceId;
        var quest = Own.MainQuest;
        // A hero at his first quest has the mode still locked, so no list comes for the join to go
        // on with.
        if (list == "locked") Own.MainQuest = new(Quests.Begin(1));
        Ui.ForcedJoin.JoinParty(PopupDungeonControl.PartyPage, 1, party);
        if (list == "refused") Ui._controller.RefusePartyList(1);
        game.Settle();

        // With the quest back, the popup loads its list as usual. A join left over from before
        // would now send its enter command.
        Own.MainQuest = quest;
        Ui.OpenDungeonPopup(PopupDungeonControl.PartyPage);
        game.Seconds(4);
        Assert.DoesNotContain(new CursedDockEnterCommandBody().Name, game.Sent);
    }

    [Fact]
    public void A_sky_start_takes_flight_points_or_is_refused()
    {
        using var game = Veteran();
        game.Found(Venture.SkyDungeon);
        // Emptied only after founding, because without points the button for a new party opens the
        // popup checked below instead.
        game.Saved.Self.fp = 0;
        Press(Main);
        game.UntilToast("A07_TXT_162");
        game.LeaveFor(0);

        game.Browse(Venture.SkyDungeon);
        Press(Other);
        Assert.True(IsShown(Popups + "PopupViewAdd"));
        Ui.CloseDungeonPopup();
        game.Change(hero => hero.Self.fp = 20);
        game.Found(Venture.SkyDungeon);
        Press(Main);
        game.Until(() => !game.Room.IsRoom);
        game.Settle();
        // A start costs 15 points, 20 - 15 = 5, and client and realm must agree on what is left.
        Assert.Equal((5, 5), (Own.Fp, game.Saved.Self.fp));
    }
}
