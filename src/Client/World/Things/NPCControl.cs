using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Somebody who stands in the town or in the field: finds out who he is from his object's name, and talks about quests.</summary>
public sealed partial class NPCControl : Behaviour
{
    const int BuffNpc = 3;
    const float PlateDistance = 50, TalkDistance = 23.5f;

    /// <summary>So near, in metres, the hero is looked at.</summary>
    const float Notice = 7;

    const float TurnSpeed = 5;

    [Child("pos_name", Optional = true)] SceneObject namePlace;

    Quaternion usual;
    Npc person;
    NPCHUDControl hud;
    Rectangle plateArea;
    bool isQuestComplete;

    public int NpcId { get; private set; }

    /// <summary>Him, and nobody in the scenes of a story who only has his name.</summary>
    /// <returns>null if he isn't here.</returns>
    public static NPCControl Find(int npcId) => SceneObject.All<NPCControl>().Find(person => person.NpcId == npcId);

    /// <summary>The current main quest can be handed in here.</summary>
    public bool QuestComplete
    {
        get => isQuestComplete;
        set
        {
            isQuestComplete = value;
            if (hud != null) hud.QuestComplete = value;
        }
    }

    protected override void Start()
    {
        usual = Object.Rotation;
        if (namePlace == null) namePlace = Object;
        if (Name.Split('_') is [_, var number] && int.TryParse(number, out int id)) NpcId = id;
        person = FindNpc();
        string name = NpcId == BuffNpc ? Config.Dic[Config.NpcBuffMaster.NameKey] : person?.Name;
        if (name == null)
        {
            Log.Warning($"nobody knows '{Name}' in {Object.Scene.Name}");
            return;
        }
        ShowPlate(name);
        Ui.MainQuestLine.SetQuest1();
    }

    /// <summary>In the town, whose scene has one word for a name, or in the region that the scene is named for.</summary>
    Npc FindNpc()
    {
        string[] place = Object.Scene.Name.Split('_');
        int continentId = place.Length == 2 && int.TryParse(place[1], out int region) ? region : 0;
        return Config.ContinentList.Find(continentId)?.NpcList.Find(npc => npc.NpcId == NpcId);
    }

    void ShowPlate(string name)
    {
        var plate = Ui.Overheads.CreateNPCHUD();
        (plateArea, hud) = (plate.Rectangle, plate.Get<NPCHUDControl>());
        hud.SetHUD(name, NpcId);
    }

    /// <summary>He looks at the hero who comes to him, and when that one has gone, where he always does.</summary>
    protected override void Frame()
    {
        var goal = GameUI.HasHero(out var hero) && Position.SquaredAcross(hero.Position) is > 0.01f and < Notice * Notice
            ? Angles3D.Looking((hero.Position - Position) with { Y = 0 })
            : usual;
        if (MathF.Abs(Quaternion.Dot(Object.Rotation, goal)) < 0.9999f)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, goal, Math.Min(Clock.FrameLength * TurnSpeed, 1));
    }

    protected override void LateFrame()
    {
        var camera = Camera.Main;
        if (plateArea == null || camera == null) return;
        float distance = Vector3.Distance(Position, camera.Position), ahead = Position.AheadOf(camera);
        var plate = plateArea.Object;
        if (distance > PlateDistance) plate.Active = false;
        else if (distance < PlateDistance && ahead != 0) plate.Active = ahead > 0;
        if (plate.Active) plateArea.PlaceOver(namePlace.Position, camera);
    }

    /// <summary>The player touched him.</summary>
    public void OpenNpcPopup()
    {
        var camera = Camera.Main;
        if (isQuestComplete && camera != null && Vector3.DistanceSquared(Position, camera.Position) < TalkDistance * TalkDistance)
            Ui.HandIn.OnNpcDialogue(Name);
    }

    protected override void Destroyed()
    {
        if (plateArea != null) plateArea.Object.Destroy();
    }
}

/// <summary>The plate over his head.</summary>
public sealed partial class NPCHUDControl : Behaviour
{
    static readonly Color NameColor = new(255, 213, 44);

    [Child("TextName")] Text name;
    [Child("QuestMark")] Button questMark;

    NPCControl person;

    public bool QuestComplete { set => questMark.Object.Active = value; }

    /// <summary>The mark is seen from afar. The hero goes there, as by his quest's line.</summary>
    protected override void Wake() => questMark.Does(Ui.MainQuestLine.DoQuest1);

    public void SetHUD(string npcName, int npcId)
    {
        Name = $"npcHUD_{npcId:0000}";
        (name.Content, name.Color) = (npcName, NameColor);
        person = NPCControl.Find(npcId);
        QuestComplete = person != null && person.QuestComplete;
    }

    // --- Called by name only ---

    /// <summary>For a template whose plate can be touched.</summary>
    public void OpenNpcPopup()
    {
        if (person != null) person.OpenNpcPopup();
        else Ui.HandIn.OnNpcDialogue(Name);
    }
}
