using Xunit;
using Zererizoz.Protocol;

namespace Zererizoz.Client.Tests;

/// <summary>Nothing that the server says may be forgotten.</summary>
public sealed class HandlerTests
{
    /// <summary>Replies and events that no handler takes yet, by the feature that brings it. A finished feature's line goes.</summary>
    static readonly (string Feature, string Replies, string Events)[] toCome =
    [
        ("nobody sends or needs them", "0 1 250", "0 47 48 108 181 197 215"),
        ("the battlefield of classes, which nobody plays", "173-176", "143-147"),
    ];

    [Fact]
    public void Every_reply_and_event_has_a_handler_or_a_feature_that_brings_it()
    {
        var replies = NumbersOf<PeerOperationHandler>().Concat(toCome.SelectMany(line => Numbers(line.Replies)));
        Assert.Empty(Enum.GetValues<ClientCommandName>().ExceptBy(replies, name => (int)name));
        var events = NumbersOf<PeerEventHandler>().Concat(toCome.SelectMany(line => Numbers(line.Events)));
        Assert.Empty(Enum.GetValues<ServerEventName>().ExceptBy(events, name => (int)name));
    }

    [Fact]
    public void Nothing_that_has_its_handler_is_listed_as_to_come()
    {
        var outOfDate =
            from line in toCome
            let replies = Numbers(line.Replies).Intersect(NumbersOf<PeerOperationHandler>())
            let events = Numbers(line.Events).Intersect(NumbersOf<PeerEventHandler>())
            where replies.Any() || events.Any()
            select $"Take out of \"{line.Feature}\": replies {string.Join(' ', replies)}; events {string.Join(' ', events)}";
        Assert.True(!outOfDate.Any(), string.Join('\n', outOfDate));
    }

    static IEnumerable<int> Numbers(string ranges) =>
        from range in ranges.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        let ends = range.Split('-')
        from number in Enumerable.Range(int.Parse(ends[0]), int.Parse(ends[^1]) - int.Parse(ends[0]) + 1)
        select number;

    /// <summary>A handler's number stands in the body that it is for.</summary>
    static IEnumerable<int> NumbersOf<THandler>()
    {
        foreach (var handler in typeof(THandler).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(THandler))))
        {
            var type = handler;
            while (!type.IsGenericType) type = type.BaseType;
            object body = Activator.CreateInstance(type.GetGenericArguments()[0]);
            yield return body is ResponseBody reply ? (int)reply.Name : (int)((SEBServerEventBody)body).Name;
        }
    }
}
