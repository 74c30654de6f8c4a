namespace Zererizoz.Client;

/// <summary>What a hero goes on with by himself. A battle is only kept in mind if the player likes it to go on after his interruptions.</summary>
public enum Goal { Nothing, Battle, MainQuest, DailyQuest, SuppressionQuest }

/// <summary>How he gets to another place. Who is carried flies to a mission without moving a wing himself.</summary>
public enum Travel { None, Walk, Teleport, Carriage }

/// <summary>When automatic battle begins without being asked for.</summary>
public enum Onset { Never, AtOnce, OnArrival }

/// <summary>
/// All that a hero is after by himself: one goal, and one way there. What begins takes the place of what was, so that nothing of the old wish
/// comes up later.
/// </summary>
public readonly record struct Pursuit(Goal Goal, Travel Travel, Onset Fight)
{
    /// <summary>The player, or something greater, has called the hero away. A battle may go on, and a journey that isn't his own doing does.</summary>
    public Pursuit Halted() => new(Goal == Goal.Battle ? Goal : Goal.Nothing, Travel == Travel.Walk ? Travel.None : Travel, Onset.Never);
}
