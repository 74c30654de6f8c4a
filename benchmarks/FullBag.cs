using BenchmarkDotNet.Attributes;
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.LocalRealm;

namespace Zererizoz.Benchmarks;

/// <summary>The character window opens on a bag that is full of gear, each piece with its arrow. Budget: no frame over 33 ms.</summary>
public class FullBag
{
    const int FramesToFillIt = 7;

    PlayedGame game;

    [GlobalSetup]
    public void Begin() => game = PlayedGame.Veteran((realm, hero) =>
    {
        var (luck, bag) = (new Random(1), new Bag(hero));
        hero.Self.inventorySlotCount = realm.Data.Tables.gameConfig.inventorySlotMaxCount;
        while (bag.FreeSlots > 0) bag.Put(NewGear.Make(realm.Data, NewGear.IdFor(hero, 90, isWeapon: luck.Next(5) == 0, luck), 3, luck));
    });

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark]
    public void FirstFrame()
    {
        PlayedGame.Ui.CloseCharacterPopup();
        PlayedGame.Ui.OpenCharacterPopup(PopupCharacterControl.InventoryTab);
        game.Frame();
    }

    /// <summary>One of the frames in which the other pages follow.</summary>
    [Benchmark(OperationsPerInvoke = FramesToFillIt)]
    public void EachFrame()
    {
        FirstFrame();
        game.Frame(FramesToFillIt - 1);
    }
}
