using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What a player does in the training window.</summary>
static class PlayedTraining
{
    public const string Window = "PanelPopupTraining/", Popup = Window + "Popup/", Enter = Popup + "EnterPopup/PopupBackground/Button",
        Agree = Popup + "PopupAlert/PopupBackground/Buttons/Button0";

    public static string Page(int number) => $"{Window}PopupBackground/Displays/Display{number}/";

    public static string CardOf(Venture mission) =>
        $"{Page(2)}Scroll View/List/Grid0/{mission switch { Venture.Tomb => "DararTomb", _ => $"{mission}" }}";

    extension(PlayedGame game)
    {
        public void OpenPage(int number)
        {
            game.Ask(Ui.OpenTrainingPopup);
            if (number > 0) game.Ask(() => Press($"{Window}PopupBackground/Toggles/Toggle{number}"));
        }

        /// <summary>Lets the day go on until so many seconds before the mission's next start.</summary>
        public void SkipToTheStartOf(Venture mission, int seconds = 8)
        {
            var tables = game.Realm.Data.Tables;
            var (hours, wait) = mission switch
            {
                Venture.Tomb => (TrainingGrounds.TombHours, tables.dararTomb.startDelayTime),
                Venture.TradeShip => (TrainingGrounds.ShipHours, tables.tradeShip.startDelayTime),
                _ => (TrainingGrounds.BossHours, tables.bossAnnihilation.startDelayTime),
            };
            double now = game.Realm.Now.TimeOfDay.TotalSeconds;
            game.Skip(minutes: (hours.Times.First(time => time > now) + wait - seconds - now) / 60);
            game.Seconds(1.1f);
        }

        /// <summary>By the mode's card or page.</summary>
        public void SetOutInto(Venture mode)
        {
            var (page, button) = mode switch
            {
                Venture.Training => (1, "Button"), Venture.Mine => (3, "Button"), Venture.Tower => (5, "ButtonChallenge"), _ => (2, null),
            };
            game.OpenPage(page);
            if (button == null) game.Ask(() => Press(CardOf(mode)));
            Press(button == null ? Enter : Page(page) + button);
        }

        public void Visit(Venture mode)
        {
            if (mode is Venture.Tomb or Venture.TradeShip or Venture.BossAnnihilation) game.SkipToTheStartOf(mode);
            game.UntilInside(() => game.SetOutInto(mode));
        }

        /// <summary>Automatic battle, which has begun by itself, goes on until the run is over.</summary>
        public void FightOn(Func<bool> isOver = null)
        {
            game.Until(() => game.Part.Run.Phase == Phase.Playing);
            game.Settle();
            Assert.True(IsOn(PlayedDungeon.Auto));
            game.Until(isOver ?? (() => game.Part.Outcome != null), 300);
        }
    }
}
