namespace Zererizoz.Client;

/// <summary>The view of a mission for fliers. Its panel opens when the hero is in.</summary>
public abstract partial class FlightMissionView(string music) : ModeView(music)
{
    protected override bool WaitsForEntry => true;
}

/// <summary>What tomb, trade ship and boss annihilation have in common: the arrival by air, and a main quest that may lead into them.</summary>
public abstract class FlightMissionController(ModeView view, PlayerLocation location, int difficulty)
    : ModeController(view, location, 1, difficulty)
{
    /// <summary>The hero has seen the result.</summary>
    bool isOver;

    /// <summary>An exercise for a quest isn't counted.</summary>
    protected void CountEntry(DateTime date)
    {
        if (Ui.DayChange.Hear(date) && !Mode.IsExercise && !IsCounted) Mode.PlayCount++;
    }

    protected void Arrive(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes, PDMonsterInstance[] monsters)
    {
        Hero.MyAccountHero.Update(myAccountHero);
        ReceiveEnterPlayer(myAccountHero, accountHeroes, monsters, null);
        Scene.Initialize();
        GoOnFighting();
    }

    /// <param name="activity">the kind of daily activity that the run counts for.</param>
    protected void Begin(int activity)
    {
        Ui.DungeonStart();
        Ui.MenuMarks.UpdateAssignmentButton();
        if (!IsCounted) Config.DailyActiveEntryList.Find(entry => entry.ObjectType == activity)?.CurrentObjectCount += 1;
    }

    /// <inheritdoc cref="ModeController.Win"/>
    /// <param name="hasPrize">If the bag has no room for it, it comes by mail.</param>
    protected void Clear(Body body, PDAccountHero accountHero, PDInventorySlot[] slots, SlotMerge merge, bool hasPrize)
    {
        isOver = true;
        CompleteQuest();
        ReviveAll();
        Ui.DeathPanel.CloseDeadPopup();
        Win(body, accountHero);
        Requests.MergeSlots(slots, merge);
        if (hasPrize && slots.Length == 0) Ui.Tell("A07_TXT_122");
    }

    /// <inheritdoc cref="ModeController.Win"/>
    public void Fail(Body body, PDAccountHero accountHero)
    {
        isOver = true;
        ReviveAll();
        Lose(body, accountHero);
    }

    /// <summary>The hero has given up, and sees in the next scene what he has for it.</summary>
    protected void Abandoned(PDAccountHero myAccountHero, int continentId, long exp, long gold, int point, string titleKey)
    {
        Requests.UpdateAccountHero(myAccountHero);
        ReceiveExitDungeonEvent(continentId);
        if (!isOver) ModeResults.OpenTrainingFailPopup(exp, gold, point, Config.Dic[titleKey]);
        ((FlightMission)Mode).Ask(entersAtOnce: false); // who leaves before the start may have his entry back
    }

    public override void ReceiveExitDungeonEvent(int continentId)
    {
        GoOnWithQuest();
        base.ReceiveExitDungeonEvent(continentId);
    }
}
