using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// A hero of the start scene, with the light around him and perhaps a pet. Only one is in view; the others wait high above the
/// terrace, where they dress.
/// </summary>
public sealed class IntroCharacter(StartStage stage)
{
    static readonly Vector3 CharacterPosition = new(13.3f, 0.05f, 3.3f), Waiting = new(0, 150, 0), CharacterRotation = new(0, 160, 0);

    SceneObject model, light, pet, greeting;
    Animator animator;
    int heroClass;

    /// <summary>Dresses the hero; none while nobody is here.</summary>
    public SwitchEquipment Dresser { get; private set; }

    /// <summary>Takes effect when the hero steps forward.</summary>
    public float CharacterScale { get; set; } = 1;

    /// <param name="baseClass">1 mercenary, 2 acrobat, 3 magician.</param>
    public void SetSceneObject(int baseClass)
    {
        Clear();
        heroClass = baseClass;
        model = stage.Need($"Resources/Characters/Player{heroClass:00}").Copy(stage.Object);
        light = Effect($"FX_Character{heroClass:00}").Copy(stage.Object);
        light.LocalPosition = CharacterPosition;
        (animator, Dresser) = (model.Get<Animator>(), model.Get<SwitchEquipment>());
        StepAside();
    }

    static SceneObject Effect(string name) => App.Current.Resources.Load<SceneObject>($"FX/{name}");

    public void AddPet(SceneObject template, Vector3 position, float angle, float scale)
    {
        if (template == null) return;
        pet = template.Copy(stage.Object);
        (pet.LocalPosition, pet.LocalAngles, pet.LocalScale) = (position, new(0, angle, 0), new(scale));
        new SceneObject("Shadow", pet).Add<GroundShadow>().Radius = 0.8f;
        pet.Active = false;
    }

    // --- In view or not ---

    public void StepForward() => StandAt(CharacterPosition, isInView: true);
    public void StepAside() => StandAt(Waiting, isInView: false);

    void StandAt(Vector3 place, bool isInView)
    {
        if (model == null) return;
        (model.Position, model.LocalAngles, model.LocalScale) = (place, CharacterRotation, new(CharacterScale));
        light.Active = isInView;
        if (pet != null) pet.Active = isInView;
    }

    /// <summary>The hero shows what he can do.</summary>
    public void CharacterSelect_CharacterAnimation()
    {
        if (model == null) return;
        animator.Fire(heroClass == 1 ? "skill1" : "win");
        if (greeting != null) greeting.Destroy();
        greeting = Effect("FX_CharacterCreate").Copy(model);
        SceneObject.Any<Intro>().Sound_SelectedCharacter_Play(heroClass);
    }

    public void Clear()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[model, light, pet])
            if (part != null) part.Destroy();
        (model, light, pet, greeting, animator, Dresser) = (null, null, null, null, null, null);
    }
}
