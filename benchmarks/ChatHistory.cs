using BenchmarkDotNet.Attributes;
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Protocol;

namespace Zererizoz.Benchmarks;

/// <summary>The chat's window opens on all the lines that the game keeps. Budget: no frame over 33 ms.</summary>
public class ChatHistory
{
    const int Lines = 499, FramesToWriteThem = 17;

    PlayedGame game;

    [GlobalSetup]
    public void Begin()
    {
        game = PlayedGame.Veteran();
        for (int i = 0; i < Lines; i++)
        {
            string message = $"Line {i}: " + string.Concat(Enumerable.Repeat("who comes along to the quarry? ", 1 + i % 4));
            PlayedGame.Requests.EventChat(new() { ChatType = ChatType.World, SenderNicName = $"Hero{i}", Message = message });
        }
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark]
    public void FirstFrame()
    {
        PlayedGame.Ui.CloseChatPopup();
        PlayedGame.Ui.OpenChatPopup();
        game.Frame();
    }

    /// <summary>One of the frames in which the older lines follow.</summary>
    [Benchmark(OperationsPerInvoke = FramesToWriteThem)]
    public void EachFrame()
    {
        FirstFrame();
        game.Frame(FramesToWriteThem - 1);
    }
}
