using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What a player does in a dungeon.</summary>
static class PlayedDungeon
{
    public const string Panel = "PanelInDungeon/", Out = Panel + "PanelBackground/ImageTimeBg/ButtonOut",
        Clock = Panel + "PanelBackground/ImageTimeBg/ImageClock/Text",
        Yes = Panel + "PopupAlert/PopupBackground/ButtonApply", Again = Panel + "PanelBackground/ImageInfoBg/ImageBg/ButtonNext2",
        Victory = Panel + "PanelResult/NewDisplayDungeonWin/PopupBackground/",
        Defeat = Panel + "PanelResult/DisplayDungeonLose/PopupBackground/", Auto = "PanelMenuRight/ToggleAuto";

    public static string Card(int place) => $"{Victory}Toggles/Toggle{place}/Toggle";

    /// <summary>As the dungeon window does it. The story dungeon is the first.</summary>
    public static void SetOutInto(Venture dungeon)
    {
        var story = Config.ContinentList.Get(1).StoryDungeonList[0];
        if (dungeon == Venture.StoryDungeon) (Own.ContinentId, Own.StoryDungeonId, Own.StoryDungeonDifficultyLevel) = (1, story.StoryDungeonId, 2);
        Ui.Run(Ui.SceneChanger.LoadScene, dungeon switch { Venture.StoryDungeon => story.SceneName, Venture.ExpDungeon => "a01_pvp_01", _ => "GoldDungeon" });
    }

    extension(PlayedGame game)
    {
        /// <summary>Null unless the realm has the hero in a run.</summary>
        public Member Part => game.Realm.World.Find(game.Saved.Id)?.Member;

        public void Enter(Venture dungeon) => game.UntilInside(() => SetOutInto(dungeon));

        public void UntilInside(Action setOut)
        {
            var before = game.Part;
            setOut();
            game.Until(() => game.Part is { } part && part != before && PlayedGame.Player != null && Ui is { IsSceneChanging: false, IsMovable: true });
            game.Settle();
        }

        /// <summary>Lets automatic battle do the work.</summary>
        public void FightToTheEnd(bool isBossComing = false)
        {
            game.Until(() => Ui.IsMovable);
            if (!IsOn(Auto)) Press(Auto);
            if (isBossComing) game.WatchTheBossCome();
            game.Until(() => game.Part.Outcome != null, 310);
        }

        /// <summary>Waits for the boss's entrance, after which the player sees his hero from as near as before.</summary>
        public void WatchTheBossCome()
        {
            game.Until(() => IsShown("PanelDungeonBossAppears/DisplayBossAppears"), 240);
            game.Until(() => Ui.IsMovable && !IsShown("PanelDungeonBossAppears/DisplayBossAppears"), 20);
            game.Seconds(0.5f);
            Assert.InRange(Vector3.Distance(Engine.Camera.Main.Position, PlayedGame.Player.Position), 10, 20);
        }

        /// <summary>Wins at once, and waits until the cards can be picked.</summary>
        public void SkipToTheCards()
        {
            game.Part.Run.End(isWon: true);
            game.Until(() => CanPress(Card(0)));
        }

        /// <summary>Whatever the game asks, the player wants out.</summary>
        public void LeaveFor(int continentId)
        {
            Press(Out);
            if (IsShown(Yes)) Press(Yes);
            game.UntilIn(continentId);
        }
    }
}
