using Xunit;
using Zererizoz.Protocol;

namespace Zererizoz.Wire.Tests;

public class EventNameTests
{
    /// <summary>A misspelt class would leave its event without a body, and nothing else would tell.</summary>
    [Fact]
    public void Every_event_makes_the_body_that_carries_its_name()
    {
        var server = Enum.GetValues<ServerEventName>().Except([ServerEventName.kEvent_None]).ToList();
        var client = Enum.GetValues<ClientEventName>().Except([ClientEventName.kEvent_None]).ToList();

        Assert.Equal(242, server.Count);
        Assert.Equal(19, client.Count);
        Assert.Equal(server, server.Select(n => n.NewSEBServerEventBody().Name));
        Assert.Equal(client, client.Select(n => n.NewCEBClientEventBody().Name));
    }
}
