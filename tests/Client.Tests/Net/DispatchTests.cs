/*
 * Checks how replies and events from the server reach a feature through the handlers declared
 * here. The constructor adds them for one Feature, connects the game and empties the log, so that
 * a test starts with a live link and nothing noted. A test sends a message over the server's
 * connection, and Answer or Hear runs two frames and returns what the feature heard meanwhile. Two
 * tests also watch Running.Config.ListSendedCommands, where sent commands wait for their replies.
 */
using Xunit;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>What a feature gets to hear.</summary>
public sealed class Feature
{
    public List<string> Heard { get; } = [];

    public void ResponseGetTime(GetTimeResponseBody body) => Heard.Add($"time {body.time:yyyy}");
    public void Refused(int code) => Heard.Add($"refused {code}");
    public void ResponseLogin() => Heard.Add("login");
    public void Crash(MyAccountHeroInfoResponseBody body) => throw new InvalidOperationException($"no place for {body.continentId}");
    /// <summary>
    /// Takes the return code along with the body, so a refusal comes here too: code 7 without a
    /// body is noted as "guild False 7".
    /// </summary>
    public void ResponseGuildInfo(GuildExitResponseBody body, int returnCode) => Heard.Add($"guild {body != null} {returnCode}");
    public void ResponseTrophy(EnchantAchieveTrophyResponseBody body) => Heard.Add($"trophy {body.trophyId}");
    public void EventChat(SEBHeroExitEventBody body) => Heard.Add($"exit {body.accountHeroId}");
}

sealed class GetTimeHandler(Feature feature) : ReplyHandler<GetTimeResponseBody>(feature.ResponseGetTime, refused: feature.Refused);
/// <summary>
/// Only passes code 5 on to the feature, as -1, while code 4 leaves it with nothing heard. "Door"
/// takes the place of the class name in the log.
/// </summary>
sealed class LoginHandler(Feature feature) : ReplyHandler<LoginResponseBody>(feature.ResponseLogin, refused: Only(() => feature.Refused(-1), 5), log: "Door");
sealed class MyAccountHeroInfoHandler(Feature feature) : ReplyHandler<MyAccountHeroInfoResponseBody>(feature.Crash);
sealed class GuildExitHandler(Feature feature) : ReplyHandler<GuildExitResponseBody>(feature.ResponseGuildInfo, log: Silent);
/// <summary>
/// A body counts here even with a refusal's code, unless refusals lists that code. So 101 with a
/// body gives "trophy 7", 101 without one gives "refused -101", and 102 gives "refused 102" in
/// spite of its body.
/// </summary>
sealed class TrophyHandler(Feature feature) : AnyReplyHandler<EnchantAchieveTrophyResponseBody>(
    feature.ResponseTrophy, withoutBody: code => feature.Refused(-code), refusals: (102, () => feature.Refused(102)));
sealed class HeroExitEventHandler(Feature feature) : ServerEventHandler<SEBHeroExitEventBody>(feature.EventChat, log: ClassName);

public sealed class DispatchTests : IDisposable
{
    readonly LinkedGame game = new();
    readonly Feature feature = new();

    public DispatchTests()
    {
        var controller = new ViewController(new Engine.SceneObject("View").Add<View>());
        controller.AddHandlers(feature);
        game.Connect();
        game.Logged.Clear();
    }

    public void Dispose() => game.Dispose();

    string Answer(short returnCode, LinkParameters parameters, string debug = "")
    {
        game.Connection.Send(new LinkResponse(0, returnCode, debug, parameters));
        return Hear();
    }

    /// <summary>
    /// Frame runs the app before the server's service, so what leaves in that service meets the app
    /// one frame later; hence two frames. Heard is emptied so that the next call returns new notes
    /// alone. If nothing was heard, the result is an empty string.
    /// </summary>
    string Hear()
    {
        game.Frame(2);
        string heard = string.Join(", ", feature.Heard);
        feature.Heard.Clear();
        return heard;
    }

    [Fact]
    public void A_handler_gets_the_body_of_a_success_and_the_code_of_a_refusal()
    {
        var time = new GetTimeResponseBody { time = new(2031, 1, 1) };
        Assert.Equal("time 2031", Answer(0, Envelope.Reply(ClientCommandName.kCommand_GetTime, time), "on the hour"));
        Assert.Equal("refused 102", Answer(102, Envelope.Reply(ClientCommandName.kCommand_GetTime)));
        Assert.Equal("login", Answer(0, Envelope.Reply(ClientCommandName.kCommand_Login)));
        Assert.Equal("", Answer(4, Envelope.Reply(ClientCommandName.kCommand_Login)));
        Assert.Equal("refused -1", Answer(5, Envelope.Reply(ClientCommandName.kCommand_Login)));
        Assert.Equal("guild False 7", Answer(7, Envelope.Reply(ClientCommandName.kCommand_GuildExit)));
        // The guild's reply has no line because its handler logs with Silent. Code 4 has one,
        // although the feature heard nothing of it.
        Assert.Equal(["GetTimeHandler::OnHandleResponse : 0:on the hour", "GetTimeHandler::OnHandleResponse : 102:",
            "Door::OnHandleResponse : 0:", "Door::OnHandleResponse : 4:", "Door::OnHandleResponse : 5:"], game.Logged);
    }

    [Fact]
    public void Some_bodies_count_even_in_a_refusal()
    {
        const ClientCommandName Enchant = ClientCommandName.kCommand_EnchantAchieveTrophy;
        Assert.Equal("trophy 7", Answer(101, Envelope.Reply(Enchant, new EnchantAchieveTrophyResponseBody { trophyId = 7 })));
        Assert.Equal("refused -101", Answer(101, Envelope.Reply(Enchant)));
        Assert.Equal("refused 102", Answer(102, Envelope.Reply(Enchant, new EnchantAchieveTrophyResponseBody())));
    }

    [Fact]
    public void Each_reply_takes_one_command_of_its_name_off_the_list()
    {
        var sent = Running.Config.ListSendedCommands;
        foreach (var command in (CommandBody[])[new GetTimeCommandBody(), new GetTimeCommandBody(), new MyAccountHeroInfoCommandBody(),
            new PurchaseProductCompleteCommandBody()]) sent.Add(command);
        Answer(0, Envelope.Reply(ClientCommandName.kCommand_GetTime, new GetTimeResponseBody()));
        Assert.Equal([ClientCommandName.kCommand_GetTime, ClientCommandName.kCommand_MyAccountHeroInfo, ClientCommandName.kCommand_PurchaseProductComplete],
            sent.Names);
        // Nobody handles it.
        Answer(3, Envelope.Reply(ClientCommandName.kCommand_PurchaseProductComplete), "late");
        Assert.Equal([ClientCommandName.kCommand_GetTime, ClientCommandName.kCommand_MyAccountHeroInfo], sent.Names);
        Assert.Contains("Unexpected Operation error 3 from operation 0, msg:late ", game.Logged);
        // Its handler fails.
        Answer(0, Envelope.Reply(ClientCommandName.kCommand_MyAccountHeroInfo, new MyAccountHeroInfoResponseBody { continentId = 9 }));
        Assert.Equal([ClientCommandName.kCommand_GetTime], sent.Names);
        Assert.Contains(game.Logged, line => line.Contains("no place for 9"));
    }

    [Fact]
    public void A_press_asks_once_until_the_answer_is_there()
    {
        const int patience = 12; // seconds
        var all = Running.Config.ListSendedCommands;
        // Both have the same name and differ in guildId, so the name alone can't tell a repeat
        // from a new question.
        var (on, off) = (new GuildInfoOtherCommandBody { guildId = Guid.NewGuid() }, new GuildInfoOtherCommandBody { guildId = Guid.NewGuid() });
        bool Ask(CommandBody command)
        {
            bool isSent = false;
            var button = new Engine.SceneObject("Button").Add<Engine.Button>();
            button.Clicked.On(button, () => isSent = all.Add(command));
            button.Press();
            return isSent;
        }

        // A repeat is held back when it matches the command sent just before it. The fourth press
        // sends "on" again because "off" came between, and the fifth repeats the fourth.
        Assert.Equal([true, false, true, true, false], new[] { on, on, off, on, on }.Select(Ask));
        Assert.True(all.Add(on)); // no press
        // ToArray takes a copy, because the answers take names off the list during the loop.
        foreach (var _ in all.Names.ToArray()) Answer(0, Envelope.Reply(on.Name));
        Assert.True(Ask(on));

        // A server that has gone on speaking for so long won't answer any more.
        game.Frame(patience * 60);
        // The 12 * 60 = 720 frames pass 12 seconds on the game's clock, and then the list stops
        // waiting.
        Assert.Empty(all.Names);
        Assert.True(Ask(on));
        Answer(0, Envelope.Reply(on.Name));
        Assert.Empty(all.Names);

        // Another scene waits for nothing until the player asks there, and then he doesn't pay again.
        Assert.True(Ask(off));
        all.Clear();
        Assert.Empty(all.Names);
        // Clear emptied the names, but the question is still remembered as unanswered: the press
        // sends nothing and yet puts the name back on the list.
        Assert.False(Ask(off));
        Assert.Equal([off.Name], all.Names);
    }

    [Fact]
    public void An_error_ends_one_handler_and_the_messages_behind_it_still_arrive()
    {
        // Key 0 holds the command's number, here that of kCommand_GetTime, and key 2 the body,
        // which can't be read from these three bytes. The next two messages have no parameters at
        // all.
        game.Connection.Send(new LinkResponse(0, 0, "", new() { [0] = (short)2, [2] = new byte[] { 1, 2, 3 } }));
        game.Connection.Send(new LinkResponse(0, 0, "", []));
        game.Connection.Send(new LinkMessage(0, []));
        game.Connection.Send(Envelope.ServerEvent(new SEBHeroExitEventBody { accountHeroId = 12 }));
        Assert.Equal("exit 12", Hear());
        Assert.Contains(game.Logged, line => line.StartsWith("The reply to kCommand_GetTime: "));
        Assert.Contains("UnexpectedEvent Chat", game.Logged);
        Assert.Contains("HeroExitEventHandler::OnHandleEvent : 1", game.Logged);
        Assert.Equal(GameState.Connected, game.Engine.State);
    }

    [Fact]
    public void Two_handlers_for_one_number_are_an_error() =>
        Assert.Throws<ArgumentException>(() => game.Engine.Controller.AddHandlers(feature));
}
