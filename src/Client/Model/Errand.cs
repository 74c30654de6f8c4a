using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a hero goes on with by himself. A battle is only kept in mind if the player likes it to go on after his interruptions.</summary>
public enum Goal { Nothing, Battle, MainQuest, DailyQuest, SuppressionQuest }

/// <summary>How he is taken to another place if he doesn't go there. Who is carried flies to a mission without moving a wing himself.</summary>
public enum Travel { None, Teleport, Carriage }

/// <summary>When automatic battle begins without being asked for.</summary>
public enum Onset { Never, AtOnce, OnArrival }

/// <summary>A place that the hero goes to by himself, through portals and through the air.</summary>
/// <param name="Within">how far before it he stops.</param>
/// <param name="TakesOff">his way ends in the air.</param>
public sealed record Destination(int ContinentId, Vector3 Place, float Within, bool TakesOff = false)
{
    /// <summary>He was sent in town or in a region. Whatever leads on within a play mode ends with it.</summary>
    public bool IsInField { get; } = Whereabouts.InScene.IsField();
}

/// <summary>
/// All that a hero has been told to do. It lives with him, and so outlasts portals, landings and lost links. What begins takes the place of what
/// was, so that nothing of the old wish comes up later.
/// </summary>
/// <param name="QuestId">the main quest that he has been sent on. For the next one he is sent anew, when he has heard of it.</param>
/// <param name="To">null while he has nowhere to go.</param>
public readonly record struct Errand(Goal Goal, int QuestId, Destination To, Travel Travel, Onset Fight)
{
    /// <summary>The player, or something greater, has called the hero away. A battle may go on, and a journey that isn't his own doing does.</summary>
    public Errand Halted() => new() { Goal = Goal == Goal.Battle ? Goal : Goal.Nothing, Travel = Travel };
}
