namespace Zererizoz.Client;

/// <summary>
/// One moment of the scene that a <see cref="StoryThing"/> brings: somebody says, does or goes somewhere, and the next one waits for him. Who is
/// in it stands here by his figure's name: "hero", "thing" for the thing itself, "npc_0021" for a person, or "Pet_1004" for a pet.
/// </summary>
public sealed partial class StoryStep : Behaviour
{
    public const string Hero = "hero", Thing = "thing", Person = "npc_", Pet = "Pet_";

    /// <summary>What only the thing itself can do.</summary>
    public const string Appear = "appear", Lean = "lean";

    [Setting] public string Who { get; set; }

    /// <summary>Whom he goes up to and looks at, by his object's name.</summary>
    [Setting] public string To { get; set; }

    /// <summary>At whose right hand he ends, looking where that one looks.</summary>
    [Setting] public string Beside { get; set; }

    /// <summary>Over whose head he ends.</summary>
    [Setting] public string Above { get; set; }

    /// <summary>A state of his animator.</summary>
    [Setting] public string Does { get; set; }

    /// <summary>A text's key: what a person says, or else what is told.</summary>
    [Setting] public string Says { get; set; }

    [Setting] public string Sounds { get; set; }

    /// <inheritdoc cref="StoryThing.Shines"/>
    [Setting] public string Shines { get; set; }

    /// <summary>The camera comes near, and looks up by so many degrees.</summary>
    [Setting] public float Skywards { get; set; }

    /// <summary>It takes at least so long.</summary>
    [Setting] public float Seconds { get; set; }
}
