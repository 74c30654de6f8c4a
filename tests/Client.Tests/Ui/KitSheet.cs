using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>The sheet of the shared parts as a window of the running game.</summary>
public sealed class KitSheet
{
    public const string Path = "Kit/PopupBackground";

    public KitSheet() => (Window = App.Current.Resources.Load<SceneObject>("sheet/Kit").Copy(GameUI.Inst.MainCanvas)).Name = "Kit";

    public SceneObject Window { get; }
    public Tabs Tabs => Part<Tabs>("Tabs");
    public Rows Heroes => Part<Rows>("Heroes/List");
    public Rows Grid => Part<Rows>("Things/Grid");
    public Rows Rewards => Part<Rows>("Rewards/Cells");
    public ModelView Model => Part<ModelView>("Stage/Model");
    public Countdown Timer => Part<Countdown>("Rewards/Timer");
    public BagGrid Bag => Part<BagGrid>("Bag");
    public CountStepper Stepper => Part<CountStepper>("Buying/Stepper");
    public PriceTag Price => Part<PriceTag>("Buying/Price");

    public T Part<T>(string path) where T : class => Window.Find<T>($"PopupBackground/{path}");

    /// <summary>Gear and items of the game data in turn.</summary>
    public void ShowCells(int count, int from = 0) => Grid.Show(Enumerable.Range(from, count), (ThingCell cell, int number) =>
    {
        if (number % 2 == 0) cell.ShowItem(Config.ItemList[number % Config.ItemList.Count].ItemId, number + 1, isBound: number % 3 == 0);
        else cell.Show(Hero.EquippedHeroGearList[number % Hero.EquippedHeroGearList.Count].HeroGear, hasArrow: true);
    });
}
