using System.Reflection;
using System.Text.RegularExpressions;
using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A server may send what is well-formed and yet makes no sense: lists are missing, no table has the ids, or a refusal has a code
/// that nobody knows. That may end in the log, or with a dialog that leads back to the start, but never in a game that takes no more orders.
/// </summary>
public sealed class FlawedNewsTests : IDisposable
{
    public enum Flaw { MissingLists, UnknownIds, UnknownRefusal }

    const int UnknownId = 987_654, UnknownCode = 9_876;

    PlayedGame game = Veteran();

    /// <summary>Only a new start leads back into play.</summary>
    static bool IsSentAway => Ui == null || Ui.IsSentAway;

    public void Dispose()
    {
        game.Errors.Clear();
        game.Dispose();
    }

    [Theory]
    [InlineData(Flaw.MissingLists)]
    [InlineData(Flaw.UnknownIds)]
    [InlineData(Flaw.UnknownRefusal)]
    public void No_reply_and_no_event_locks_town_or_region(Flaw flaw)
    {
        foreach (var kind in BodiesFor(typeof(GameUIController), typeof(InGameController), typeof(TownController)))
        {
            Feed(kind, flaw);
            AssertFree(kind.Name);
            if (Ui == null)
            {
                Dispose();
                game = Veteran();
            }
            else if (PeerEngine.Instance.State == GameState.Disconnected) game.Reconnect(); // a refused login ends the link
            else if (IsSentAway || Scene is not TownController) ComeBack();
        }
        foreach (var kind in BodiesFor(typeof(RegionController)))
        {
            if (IsSentAway) ComeBack();
            if (Scene is not RegionController) game.TravelTo(1);
            Feed(kind, flaw);
            AssertFree(kind.Name);
        }
    }

    /// <summary>These wait behind the busy sign or the loading screen for a row of replies, of which one after the other is flawed.</summary>
    [Theory]
    [InlineData(Flaw.MissingLists)]
    [InlineData(Flaw.UnknownIds)]
    [InlineData(Flaw.UnknownRefusal)]
    public void Nothing_waits_for_ever(Flaw flaw)
    {
        Action[] openers =
        [
            Ui.OpenLuxuryMarketPopup, () => Ui.SendVarietyMarketLimitedProduct(0), () => Ui.SendBuyBackProductList(1, default), Ui.OpenSpecialEventPopup,
            Ui.OpenFlashSalePackagePopup, () => Ui.OpenRewardsPopup(0), () => Ui.SendPurchaseProductBegin(game.NumberOf(2), 2, ProductKind.Product), () => SetOutFor(1),
            Requests.HealthCheckServer,
        ];
        foreach (var open in openers)
        {
            Try(open, flawed: null);
            Assert.NotEmpty(game.Sent);
            foreach (var command in game.Sent.Distinct().ToArray()) Try(open, command);
        }

        void Try(Action open, ClientCommandName? flawed)
        {
            if (IsSentAway || Scene is not TownController) ComeBack();
            game.Sent.Clear();
            Spoil(flawed, flaw);
            open();
            game.Frame(12);
            AssertFree($"{flawed} after {open.Method.Name}");
        }
    }

    /// <summary>The hero is in the mode when its news come, of which those that end it are the last. Then his next entries are flawed.</summary>
    [Theory, MemberData(nameof(Modes))]
    public void No_mode_keeps_its_hero(Venture mode)
    {
        Enter(mode);
        var (controller, scene, entry) = (Scene, game.App.Scenes.Active.Name, game.Sent.FindLast(name => Regex.IsMatch($"{name}", "(Enter|Play|Challenge)$")));
        var kinds = BodiesFor([.. HandlerTests.BasesOf(controller.GetType()).TakeWhile(owner => owner != typeof(InGameController))]).ToList();
        bool asksForEntry = kinds.Remove(entry.NewResponseBody()?.GetType());
        Assert.NotEmpty(kinds);
        foreach (var kind in kinds.OrderBy(kind => Regex.IsMatch(kind.Name, "Exit|Abandon|Banish|Kick")))
            foreach (var flaw in ((Flaw[])[Flaw.UnknownRefusal, Flaw.UnknownIds, Flaw.MissingLists]).Where(_ => Scene == controller && !IsSentAway))
            {
                Feed(kind, flaw);
                AssertFree(kind.Name);
            }

        foreach (var flaw in Enum.GetValues<Flaw>().Where(_ => asksForEntry))
        {
            ComeBack();
            Spoil(entry, flaw);
            Ui.Run(Ui.SceneChanger.LoadScene, scene);
            game.Until(() => game.Sent[^1] == entry || !Ui.IsSceneChanging || IsSentAway);
            game.Frame(2);
            AssertFree($"{entry}");
        }
    }

    public static TheoryData<Venture> Modes => [.. Enum.GetValues<Venture>()];

    void Enter(Venture mode)
    {
        if (mode is Venture.GuildDungeon or Venture.GuildBattlefield) game.ApplyTo(Hub.Open);
        switch (mode)
        {
            case <= Venture.GoldDungeon: game.Enter(mode); break;
            case <= Venture.SecretChamber:
                game.Found(mode);
                game.SetOut();
                break;
            case Venture.GuildDungeon: game.UntilInside(() => GuildDungeonTests.SetOut(game)); break;
            case <= Venture.Tower: game.Visit(mode); break;
            case Venture.FieldOfHonor:
                FieldOfHonorTests.OpenPage(game);
                FieldOfHonorTests.BeginDuel(game);
                break;
            default: game.JoinBattle(mode); break;
        }
    }

    /// <summary>A new login is quicker than the way over the start screens.</summary>
    void ComeBack()
    {
        game.Realm.Commands.Instead = null;
        ModalPanel.Instance().ClosePanel();
        game.Change(hero => (hero.ContinentId, hero.Position) = (0, Continents.At(0, 0, 0)));
    }

    void Spoil(ClientCommandName? command, Flaw flaw) => game.Realm.Commands.Instead = name =>
        name != command ? default : flaw == Flaw.UnknownRefusal ? UnknownCode : (ResponseBody)Make(name.NewResponseBody().GetType(), flaw);

    /// <summary>A reply comes after its request, and an event by itself.</summary>
    void Feed(Type kind, Flaw flaw)
    {
        object body = Make(kind, flaw);
        if (body is ResponseBody reply)
        {
            Spoil(reply.Name, flaw);
            Requests.SendGenericCommand((CommandBody)Make(reply.Name.NewCommandBody().GetType(), flaw));
        }
        else if (flaw != Flaw.UnknownRefusal) game.Realm.Players.Single().Send((SEBServerEventBody)body);
        game.Seconds(2 * (float)Cable.Delay + 0.05f);
        game.Realm.Commands.Instead = null;
    }

    /// <summary>The player waits for the end of a scene of the story, taps his quest if he must, and closes dialogs and windows.</summary>
    void AssertFree(string after)
    {
        for (int frames = 0; !IsSentAway && Lock() is { } locked; frames++)
        {
            Assert.True(frames < 30 * StartedGame.FramesPerSecond, $"{locked} after {after}; {game.Errors.LastOrDefault()}");
            // Between two quests the hero stands until the next one is begun.
            if (frames == 10 * StartedGame.FramesPerSecond && !Ui.IsSceneChanging) Ui.MainQuestLine.DoQuest1();
            game.Frame();
        }
        game.Errors.Clear();
        if (IsSentAway) return;
        ModalPanel.Instance().ClosePanel();
        Ui.ClearPopup();
    }

    string Lock() =>
        Ui.IsSceneChanging ? "The loading screen stays"
        : IsShown("Loading") ? "The busy sign stays"
        : !game.App.Ui.TakesInput ? "No input is taken"
        : Config.ListSendedCommands is { Count: > 0, Names: var names } ? $"{names.First()} is still awaited"
        : Scene.IsField && !Ui.IsMovable && !Ui.OpenWindows.Any() ? "The hero can't move"
        : null;

    static IEnumerable<Type> BodiesFor(params Type[] owners) =>
        from handler in typeof(GameUI).Assembly.GetTypes()
        where !handler.IsAbstract && (handler.IsSubclassOf(typeof(PeerOperationHandler)) || handler.IsSubclassOf(typeof(PeerEventHandler)))
        where owners.Contains(handler.GetConstructors()[0].GetParameters()[0].ParameterType)
        where HandlerTests.BodyOf(handler) != null
        select HandlerTests.BodyOf(handler);

    /// <summary>With unknown ids every record is there, and every list has one entry.</summary>
    static object Make(Type kind, Flaw flaw)
    {
        object record = Activator.CreateInstance(kind.IsAbstract ? kind.Assembly.GetTypes().First(kin => !kin.IsAbstract && kin.IsSubclassOf(kind)) : kind);
        if (flaw == Flaw.MissingLists) return record;
        foreach (var field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (Unknown(field.FieldType, field.Name) is { } value) field.SetValue(record, value);
        return record;
    }

    static object Unknown(Type type, string name)
    {
        if (type.IsArray)
        {
            var list = Array.CreateInstance(type.GetElementType(), 1);
            list.SetValue(Unknown(type.GetElementType(), name.TrimEnd('s')), 0);
            return list;
        }
        bool isId = name is "id" || name.EndsWith("Id", StringComparison.Ordinal) || name.EndsWith("No", StringComparison.Ordinal);
        if (type == typeof(int)) return isId ? UnknownId : 1;
        if (type == typeof(long)) return isId ? UnknownId : 1L;
        if (type == typeof(string)) return "unknown";
        return type.IsSubclassOf(typeof(WireRecord)) ? Make(type, Flaw.UnknownIds) : null;
    }
}
