using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What a player does on the party and the sky page.</summary>
static class PlayedParty
{
    public const string Frame = "PanelPopupDungeon/PopupBackground/", Popups = "PanelPopupDungeon/Popup/",
        NewParty = Popups + "PopupParty/PopupBackground/";

    public static string Page => $"{Frame}Displays/Display{Ui.DungeonPopup.CurrentPage}/";
    public static string Main => Page + "Party/Buttons/Button0";
    public static string Other => Page + "Party/Buttons/Button1";
    public static string Advertise => Page + "Party/Buttons/ButtonGroup/Button2";

    static string Row(int index) => $"{Page}Party/ImageBg/Scroll View0/Viewport/Content/Party{index}/Button";

    /// <summary>That of the first listed party of this kind.</summary>
    public static string RowOf(Venture dungeon, Predicate<DungeonParty> kind)
    {
        IPartyDungeon listed = dungeon switch
        {
            Venture.CursedDock => Config.CursedDock, Venture.FallenCity => Config.FallenCity, Venture.SecretChamber => Config.SecretChamber,
            _ => Ui.DungeonPopup.ChosenSky,
        };
        return Row(listed.DungeonPartyList.FindIndex(kind));
    }

    public static string RowOf(PartyRun party) => RowOf(party.Terms.Venture, listed => listed.InstanceId == party.Founding.InstanceId);

    public static string Seat(int index) => $"{Page}Party/ImageBg/Scroll View1/Card{index}/PopupBackground";
    public static string DungeonCard(int index) => $"{Page}Dungeon/Scroll View/Viewport/Content/Card{index}";

    public static string[] Seated =>
        [.. from seat in Enumerable.Range(0, 5).Select(Seat) where IsShown(seat) select TextOf(seat + "/FaceFrame/Text")];

    extension(PlayedGame game)
    {
        public PartyRun Room => (PartyRun)game.Part.Run;

        /// <summary>The hero founds a party of the field, and a companion joins it.</summary>
        public void TakeAlong(PlayedGame companion, int loot = LootSharing.InTurn)
        {
            game.Ask(Requests.SendPartyCreate);
            long party = Own.MyParty.InstanceId;
            game.Ask(() => Requests.SendPartySettingsChange(true, loot));
            companion.Ask(() => Requests.SendPartyApply(party));
        }

        /// <param name="sky">which of the sky dungeons.</param>
        public void Browse(Venture dungeon, int sky = 2)
        {
            Ui.OpenDungeonPopup();
            Press(Frame + (dungeon == Venture.SkyDungeon ? "Toggles/Toggle3" : "Toggles/Toggle2"));
            game.Ask(() => Press(DungeonCard(dungeon switch { Venture.FallenCity => 0, Venture.CursedDock => 1, Venture.SecretChamber => 2, _ => sky - 1 })));
        }

        public void Found(Venture dungeon)
        {
            game.Browse(dungeon);
            Press(Other);
            Press(NewParty + "ImageBg/Text0/Toggle");
            Press(NewParty + "Button");
            game.Until(() => Own.IsDungeonParty);
        }

        public void JoinQuickly(Venture dungeon, int sky = 2)
        {
            game.Browse(dungeon, sky);
            Press(Main);
            game.Until(() => Own.IsDungeonParty);
        }

        public void Join(PartyRun party)
        {
            game.Browse(party.Terms.Venture);
            Press(RowOf(party));
            game.Until(() => Own.IsDungeonParty);
        }

        /// <summary>By the last advertisement in the chat.</summary>
        public void FollowTheLink()
        {
            Ui.OpenChatPopup();
            game.Seconds(1);
            Hud("PanelPopupChat").GetInChildren<Engine.Text>().Last(word => word.Content == "[Join]").Get<Engine.Button>().Clicked.Raise();
        }

        /// <summary>Presses "start" or "ready", and waits for the fight.</summary>
        public void SetOut()
        {
            Press(Main);
            game.UntilPlaying();
        }

        public void UntilPlaying()
        {
            game.Until(() => game.Room.Phase == Phase.Playing, 60);
            game.Settle();
        }

        /// <summary>As the hero's own blows would.</summary>
        public void Slay(Creature creature)
        {
            while (creature.IsAlive) game.Realm.World.Combat.Strike(game.Part.Person, creature, new(1000));
            game.Settle();
        }
    }

    public static string[] PanelLines =>
        [.. Ui.DungeonPanel.Lines.GetInChildren<InfoLine>().Select(line => line.Object.Need<Engine.Text>("Text").Content)];
}
