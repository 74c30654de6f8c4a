namespace Zererizoz.Client;

/// <summary>
/// All that the game knows of a play mode outside of a run: its name, its panel, and what the day leaves of it. A <see cref="FlightMission"/>
/// has its hours, its terms and the way in as well. What happens in a run is the affair of the mode's <see cref="ModeController"/>.
/// </summary>
public abstract class PlayMode(PlayerLocation location)
{
    public PlayerLocation Location => location;

    /// <summary>What the place is called.</summary>
    public abstract string Name { get; }

    /// <summary>What the place of a run is called into which the hero is called back.</summary>
    public virtual string NameOf(RunCall call) => Name;

    /// <summary>Leads the hero back to the place that the server has kept for him, in a mode that has such places.</summary>
    public virtual void GoBack(RunCall call) { }

    /// <summary>What parties are told about where the hero is.</summary>
    public virtual int PartyLocationId => 0;

    /// <summary>A main quest that leads this way leads into it; 0 if none does.</summary>
    public virtual QuestWay QuestWay => 0;

    public bool IsOnQuest => QuestWay != 0 && Hero.MainQuest?.Way == QuestWay;

    /// <summary>A run would be the exercise of the main quest, which is free. Once that is done, the ordinary terms hold.</summary>
    public bool IsExercise => IsOnQuest && !Hero.MainQuest.ObjectiveCompleted;

    /// <summary>Gives the HUD what it shows during a run.</summary>
    public abstract ModePanel AddPanel(SceneObject hud);

    /// <summary>The hero gives nothing up when he is called away.</summary>
    public virtual bool IsLeftAtWill => false;

    /// <summary>Heroes may take off and land in it.</summary>
    public virtual bool HasOpenSky => false;

    // --- Heroes against each other ---

    /// <summary>It is a battle, which says by itself who is whose foe.</summary>
    public virtual bool IsBattle => false;

    /// <summary>Heroes may fight as they have chosen, as in the regions.</summary>
    public virtual bool PkEnabled => false;

    /// <returns>whether everybody hears of so many kills in a row; null where nobody counts them.</returns>
    public virtual bool? Praises(int killsInARow) => null;

    // --- The day's plays. Modes that count something else say so. ---

    public int PlayCount { get; set; } // the selected hero's today
    public int PlayCountOfLastDate { get; set; }

    /// <summary>How often it can be played a day, before a VIP level adds to it.</summary>
    protected virtual int PlaysADay => 0;

    protected virtual int ExtraPlays(VIPLevel level) => 0;

    /// <summary>Level 0 is shown its extra plays, if it has any, but can't use them.</summary>
    public int MostPlays => PlaysADay + (Hero.MyVIPLevel is { } level ? ExtraPlays(level) : 0);

    public virtual int PlaysLeft => (Hero is { VIPLevel: >= 1 } ? MostPlays : PlaysADay) - PlayCount;

    public bool IsUsedUp => PlaysLeft <= 0;

    /// <summary>Most modes let a hero in as often as he comes, and count only his rewards.</summary>
    public virtual bool HasEntriesLeft => true;

    /// <summary>Extra plays count only on their day.</summary>
    public virtual int PlaysLeftYesterday => PlaysADay - PlayCountOfLastDate;

    /// <summary>A day is over: what was played becomes yesterday's.</summary>
    public virtual void EndDay() => PlayCountOfLastDate = PlayCount;

    /// <summary>The server's day has begun: everything can be played again.</summary>
    public virtual void ResetPlays() => PlayCount = 0;

    // --- Among the day's assignments ---

    /// <summary>The menu that must be open for it.</summary>
    public virtual int Menu => 0;

    /// <summary>Its number on the board; 0 if it isn't there.</summary>
    public virtual int TaskId => 0;

    /// <summary>The server has told how much of it was done yesterday.</summary>
    public virtual void SetYesterday(int count) => PlayCountOfLastDate = count;

    /// <summary>By this key the quest panel's line knows it; null if it is never named there.</summary>
    public virtual string LineKey => null;

    protected virtual string LineTextKey => null;

    /// <summary>What the line says.</summary>
    public virtual DayContent Line => new(Menu, LineTextKey, PlaysLeft, PlayCount, MostPlays);

    /// <returns>null if no mode has that number.</returns>
    public static PlayMode OfTask(int id) => id == 0 ? null : Config.PlayModes.Find(static mode => mode.TaskId, id);

    /// <returns>null if no mode has that key.</returns>
    public static PlayMode OfLine(string key) => key == null ? null : Config.PlayModes.Find(static mode => mode.LineKey, key);
}

/// <summary>What the quest panel's line says about one of the day's contents.</summary>
/// <param name="Menu">that must be open for it.</param>
/// <param name="Left">how often it can still be played today.</param>
/// <param name="Shown">and <paramref name="OutOf"/>: the two numbers in its text.</param>
public readonly record struct DayContent(int Menu, string TextKey, int Left, int Shown, int OutOf);
