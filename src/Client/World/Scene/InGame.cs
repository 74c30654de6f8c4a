using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// The view of every play scene. It makes the scene's controller, and turns what the server tells into objects, one a frame:
/// a crowded place comes in without a jerk.
/// </summary>
public partial class InGame : View
{
    /// <summary>For each layer, how far it is drawn.</summary>
    static readonly float[] _CullDistances = DistancesOf((Layers.CullFar, ConfigStore.CullingDistanceFar),
        (Layers.CullMiddle, ConfigStore.CullingDistanceMiddle), (Layers.CullNear, ConfigStore.CullingDistanceNear),
        (Layers.Npc, ConfigStore.CullingDistanceMiddle), (Layers.User, ConfigStore.CullingDistanceMiddle), (Layers.Pet, ConfigStore.CullingDistanceMiddle),
        (Layers.Mob, ConfigStore.CullingDistanceNear), (Layers.Effect, ConfigStore.CullingDistanceEffect));

    CameraControl camera;

    public new InGameController Controller => (InGameController)base.Controller;
    public GameUI gameUI => Ui;
    public CameraControl cameraControl => camera == null ? camera = Any<CameraControl>() : camera;

    /// <summary>Modes make a controller of their own.</summary>
    protected virtual InGameController NewController() => new(this);

    protected override void Wake() => base.Controller = NewController();

    protected override void Start()
    {
        SetUpCamera();
        Run(CreateMonsterRoutine);
        Run(CreateHeroRoutine);
        Ui.UpdateQuestNpc.On(this, OnUpdateQuestNpc);
        Requests.InitializeCharacterInfo();
        Ui.SetContinent();
        Ui.TargetPanels.CloseTargetInfo();
        if (Hero.MainQuestId == 1) Ui.WelcomeScreen.OpenStartAdventurePopup();
        if (SoundController.Instance.Initialized)
        {
            SoundController.Instance.ClearPreloadedBgm();
            SoundController.Instance.StopBgm(forgetPaused: true);
        }
    }

    // --- The camera ---

    static float[] DistancesOf(params (int Layer, float Distance)[] layers)
    {
        float[] distances = new float[32];
        foreach (var (layer, distance) in layers) distances[layer] = distance;
        return distances;
    }

    static void SetUpCamera()
    {
        var main = Camera.Main;
        if (main == null) return;
        LimitSight(main);
        if (main.Get<CameraControl>() == null) main.Object.Add<CameraControl>();
    }

    static void LimitSight(Camera main) => main.LayerDistances = _CullDistances;

    /// <summary>From the air everything is far away, and would not be drawn.</summary>
    public static void LookFarther(Camera camera, float by) =>
        camera.LayerDistances = Array.ConvertAll(_CullDistances, distance => distance > 0 ? distance + by : 0);

    /// <summary>A blow shakes the player.</summary>
    public void CameraDamageAction()
    {
        if (cameraControl != null) cameraControl.DamageAction(0.3f);
    }

    public void FollowBackCamera(bool follows)
    {
        if (cameraControl != null) cameraControl.FollowingBack = follows;
    }

    // --- What the interface is told, and tells ---

    public void OnUpdateQuestNpc(int npcId, bool isVisible)
    {
        if (NPCControl.Find(npcId) is { } npc) npc.QuestComplete = isVisible;
    }

    public void UpdateMonsterPosition(Vector3 position, long instanceId) => Ui.UpdateMonsterOnMap(instanceId, position);
    public void RemoveMonsterMinimap(long instanceId) => Ui.RemoveMonsterOnMap(instanceId);

    // --- Music ---

    /// <summary>The music last started for this scene.</summary>
    public string PlayedBgmKey { get; set; }
    public bool PlayedBgmLoop { get; set; }

    /// <summary>Begins the scene's own music, when the loading screen goes.</summary>
    public virtual void PlayStartBGM() { }

    public void PlayBGM(string bgmName, bool loop)
    {
        (PlayedBgmKey, PlayedBgmLoop) = (bgmName, loop);
        SoundController.Instance.PlayBgm(bgmName, loop);
    }
}
