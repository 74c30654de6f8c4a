using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>The network, with a cable that can be pulled.</summary>
sealed class Cable(LinkNetwork network) : LinkNetwork
{
    readonly List<LinkPipe> pipes = [];

    public bool IsPulled { get; set; }

    public override LinkPipe Connect(string address)
    {
        pipes.Add(network.Connect(IsPulled ? "nowhere:1" : address));
        return pipes[^1];
    }

    public override LinkPort Listen(string address) => network.Listen(address);

    public void Pull()
    {
        IsPulled = true;
        foreach (var pipe in pipes) pipe.Dispose();
    }
}
