using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Works the guild's hub by its buttons.</summary>
static class Hub
{
    public const string Root = "PanelPopupGuild", Open = "Lantern Watch", Choosy = "Ember Company";

    static SceneObject Page => Hud(Root).GetInChildren<GuildPage>().Single().Object;

    /// <summary>Null while the hub has no page.</summary>
    public static string PageName => Hud(Root).GetInChildren<GuildPage>().Select(page => page.Name).SingleOrDefault();

    public static SceneObject Shown => Hud(Root).GetInChildren<GuildDisplay>().Single().Object;
    public static string Notice => IsShown($"{Root}/PopupNotice") ? TextOf($"{Root}/PopupNotice/PopupBackground/Display/Text") : null;

    public static string Read(string path) => Shown.Need<Text>(path).Content;
    public static bool Shows(string path) => Shown.Need(path).IsActiveInTree;
    public static SceneObject[] Cards(string list = "Display") => [.. Shown.Need($"{list}/Viewport/Content").Children.Where(card => card.Active)];
    public static string[] Column(string text, string list = "Display") => [.. Cards(list).Select(card => card.Need<Text>(text).Content)];

    /// <returns>the path of the card that shows that text.</returns>
    public static string CardOf(string text) =>
        $"Display/Viewport/Content/{Cards().Single(card => card.GetInChildren<Text>().Exists(label => label.Content == text)).Name}";

    public static void Push(string path) => Press($"{Root}/PopupBackground/{Page.Name}/Displays/{Shown.Name}/{path}");
    public static void PushIn(string dialog, string path) => Press($"{Root}/{dialog}/PopupBackground/{path}");

    extension(PlayedGame game)
    {
        /// <summary>Waits for the replies, and until the lists are drawn.</summary>
        /// <returns>the last toast.</returns>
        public string Do(params Action[] acts)
        {
            string toast = game.Ask(acts);
            game.Frame(20);
            return toast;
        }

        /// <param name="paths">of buttons and toggles of the display that is shown.</param>
        public string Click(params string[] paths) => game.Do([.. paths.Select(path => (Action)(() => Push(path)))]);

        public string Agree() => game.Do(() => PushIn("PopupAlert", "ButtonApply"));

        public void Visit(int page = PopupGuildControl.Management, int tab = 0) => game.Do(() =>
        {
            Ui.CloseGuildPopup();
            Ui.OpenGuildPopup(page);
            if (tab > 0) Press($"{Root}/PopupBackground/{Page.Name}/Toggles/Toggle{tab}");
        });

        public string Name(string button, string name) => game.Do(() =>
        {
            Push(button);
            TypeInto($"{Root}/PopupSearch/PopupBackground/Display/Text/InputField", name);
            PushIn("PopupSearch", "ButtonApply");
        });

        /// <summary>Whoever presses twice founds it once.</summary>
        public string Found(string name, bool takesEverybody = true)
        {
            game.Visit();
            Shown.Need<InputField>("Display/ImageBg/InputField").Content = name;
            if (!takesEverybody) Push("ToggleAuto");
            return game.Click("ButtonEstablish", "ButtonEstablish");
        }

        public string ApplyTo(string guild)
        {
            game.Visit(tab: 1);
            return game.Click(CardOf(guild), "ButtonApplication");
        }

        public GuildRecord Record => game.Realm.GuildOf(game.Saved);
    }
}
