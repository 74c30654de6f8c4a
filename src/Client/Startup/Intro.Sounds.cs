namespace Zererizoz.Client;

// Music and button sounds.
public sealed partial class Intro
{
    /// <summary>The sound of every button.</summary>
    public void PlayButton() => NotBuilt();

    /// <summary>The player switched music on or off.</summary>
    public void SetMusic(bool isOn) => NotBuilt();
}
