namespace Zererizoz.Client;

/// <summary>What lies behind a tab of the character window, or over one.</summary>
public abstract partial class CharacterPage : Behaviour
{
    const float SparkleSeconds = 1;

    protected PopupCharacterControl Window => Object.GetInParents<PopupCharacterControl>();

    /// <summary>Fills the page as the player finds it when he comes to it.</summary>
    public abstract void Enter();

    protected void Tell(string key, params object[] values) => Window.DisplayMessage.Raise(Say(key, values));

    protected static Sprite Picture(string name) => Config.LoadBundleAsset<Sprite>(PopupCharacterControl.Bundle, name);

    /// <summary>Plays an effect on the thing that has grown.</summary>
    protected static void Sparkle(string effect, SceneObject on) =>
        Config.LoadBundleAsset<SceneObject>(PopupCharacterControl.Bundle, effect).Copy(on).Destroy(SparkleSeconds);
}
