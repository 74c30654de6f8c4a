namespace Zererizoz.Engine;

public enum ParameterKind { Bool, Int, Float, Trigger }

/// <summary>What the game steers an animator by.</summary>
public sealed record AnimatorParameter(string Name, ParameterKind Kind, float Default);

/// <summary>
/// How an animator goes from state to state, each with its movement: read once and shared by all that move alike.
/// </summary>
public sealed class Controller
{
    public string Name { get; internal init; }
    public AnimatorParameter[] Parameters { get; internal init; } = [];
    internal Layer[] Layers { get; init; } = [];

    /// <summary>The names or paths of all objects that one of the clips moves.</summary>
    internal string[] Bones { get; init; } = [];

    internal sealed class Layer
    {
        public string Name;
        public State[] States;
        public Transition[] FromAny;
    }

    internal sealed class State
    {
        public string Name, Tag;

        /// <summary>One, or several from which a parameter chooses.</summary>
        public Movement[] Movements;
        public int ChosenBy = -1, SpeedBy = -1;
        public float Speed = 1;
        public HookMaker[] Hooks;
        public Transition[] Transitions;
    }

    internal sealed class Movement(Clip clip)
    {
        public Clip Clip => clip;

        /// <summary>For each of the controller's bones its place in the clip; -1 where the clip leaves it alone.</summary>
        public int[] Places = [];
    }

    internal sealed record Transition(int To, Condition[] Conditions, float After, float Blend, bool IsAgain);

    internal readonly record struct Condition(int Parameter, Test Test, float Value)
    {
        public bool IsMet(float[] values)
        {
            float value = values[Parameter];
            return Test switch
            {
                Test.Equal => value == Value,
                Test.NotEqual => value != Value,
                Test.Above => value > Value,
                _ => value < Value,
            };
        }
    }

    internal enum Test : byte { Equal, NotEqual, Above, Below }
}
