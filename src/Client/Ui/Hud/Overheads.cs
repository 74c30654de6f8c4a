using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What floats over the heads: plates with names, and the numbers of a fight. Each plate is moved by its owner.</summary>
public sealed partial class Overheads : HudBehaviour
{
    const float CombatTextHeight = 2.3f, BlockHigherBy = 0.5f, CombatTextSeconds = 1;

    /// <summary>After this time a text has risen so far that another one can follow it.</summary>
    const float LaneSeconds = 0.45f;

    [Child("Canvas/PanelHUD")] SceneObject plates;

    SceneObject plateTemplate, npcPlateTemplate;
    ObjectPoolManager pools;

    /// <summary>Where the latest texts drift to, and until when another one there would cover them.</summary>
    readonly List<(Vector2 Place, float Until)> drifting = [];

    readonly List<HUDControl> crowd = [];

    public void LoadHudTemplates()
    {
        plateTemplate = Config.LoadBundleAsset<SceneObject>("gui_game", "HUD");
        npcPlateTemplate = Config.LoadBundleAsset<SceneObject>("gui_game", "NPCHUD");
        pools = Object.Add<ObjectPoolManager>();
        pools.container.SetParent(Ui.MainCanvas, keepPlacement: false);
        pools.AddObjectPoolByAssetBundle("gui_game", "AttackText", 3);
        pools.AddObjectPoolByAssetBundle("gui_game", "EvasionText", 3);
        pools.AddObjectPoolByAssetBundle("gui_game", "CriticalText", 1);
    }

    /// <summary>The plate over the hero's own head.</summary>
    public void UpdatePlayerHUD()
    {
        var plate = plates.Find<HUDControl>($"{Hero.CharacterAccountId}");
        if (plate == null) return;
        string name = InGameController.Inst.NameOnPlate(Hero.CharacterAccountId) ?? Hero.ColoredName;
        plate.SetHUD(
            name, Hero.FameId, Hero.FameTitle, Hero.Tradition, Hero.Guild?.Name ?? "", Hero.AchieveId, Hero.AchieveTitle, Hero.IsGM,
            Hero.CharacterAccountId == Hero.ArenaWinnerId, Hero.CharacterAccountId == Hero.TournamentArenaWinnerId, Hero.FullMoonBuffId);
    }

    // --- Plates ---

    public SceneObject CreateHUD(int accountHeroId)
    {
        var plate = AddPlate(plateTemplate);
        plate.Name = $"{accountHeroId}";
        if (accountHeroId == InGameController.Inst.PlayerId) plate.Get<HUDControl>().OnClickedHud.On(this, Ui.OpenGameSettingPopup);
        else plate.Need("AutoBattle/HUDButton").Active = false;
        return plate;
    }

    public SceneObject CreateNPCHUD() => AddPlate(npcPlateTemplate);

    /// <summary>A few times a second is often enough.</summary>
    public void SortCrowd()
    {
        if (Clock.FrameCount % 10 != 0) return;
        crowd.Clear();
        for (int i = 0; i < plates.ChildCount; i++)
            if (plates.Child(i) is { Active: true } plate && plate.Get<HUDControl>() is var control && control != null) crowd.Add(control);
        HUDControl.GiveWay(crowd);
    }

    /// <summary>It wakes before it comes onto the panel, which may be hidden: its owner writes on it at once.</summary>
    SceneObject AddPlate(SceneObject template)
    {
        var plate = template.Copy();
        plate.SetParent(plates, keepPlacement: false);
        return plate;
    }

    public void ClearHUDs() => plates.DestroyChildren();

    // --- Combat texts ---

    /// <param name="position">where the one who was hit stands.</param>
    /// <param name="kind">"CRITICAL", "ATTACKED" for what the own hero takes, "EVASION" and "BLOCK", which bring their own word;
    /// anything else is a plain hit.</param>
    /// <returns>none for what nobody can see.</returns>
    public SceneObject DisplayHUDText(Vector3 position, string kind, string content)
    {
        var camera = Camera.Main;
        if (camera == null || !plates.IsActiveInTree) return null;
        position.Y += kind == "BLOCK" ? BlockHigherBy + CombatTextHeight : CombatTextHeight;
        if (position.AheadOf(camera) <= 0) return null;

        Color soot = new(44, 40, 37), ice = new(169, 241, 238), sky = new(15, 213, 255);
        var shown = kind switch
        {
            "EVASION" => CreateHUDText(Say("A02_TXT_017"), new(255, 252, 5), new(255, 174, 0), new(88, 15, 13), kind),
            "BLOCK" => CreateHUDText(Say("A02_TXT_018"), ice, sky, soot, kind),
            "CRITICAL" => CreateHUDText(content, ice, sky, soot, kind),
            "ATTACKED" => CreateHUDText(content, new(255, 176, 5), new(255, 0, 0), soot, kind),
            _ => CreateHUDText(content, Color.White, Color.White, soot, kind),
        };
        if (shown == null) return null;
        shown.Rectangle.PlaceOver(position, camera);
        if (shown.Find<CombatDrift>("TweenObject") is { } drift) drift.Lane = FreeLane(shown.Rectangle.AnchoredPosition);
        return shown;
    }

    public void PlayerDisplayHUDText(Vector3 position, string kind, string content) => DisplayHUDText(position, kind, content);

    /// <summary>Where the next text drifts: straight up, if no other is there, otherwise to the left or the right.</summary>
    int FreeLane(Vector3 start)
    {
        drifting.RemoveAll(static text => text.Until <= Clock.Now);
        int lane = 0;
        while (lane < CombatDrift.Lanes && drifting.Exists(text => CombatDrift.Meet(text.Place, PlaceIn(lane)))) lane++;
        if (lane == CombatDrift.Lanes) lane = drifting.Count % CombatDrift.Lanes;
        drifting.Add((PlaceIn(lane), Clock.Now + LaneSeconds));
        return lane;

        Vector2 PlaceIn(int number) => new Vector2(start.X, start.Y) + CombatDrift.OffsetOf(number);
    }

    SceneObject CreateHUDText(string content, Color startColor, Color endColor, Color effectColor, string kind)
    {
        if (pools == null) return null;
        string pool = kind switch { "CRITICAL" => "gui_game:CriticalText", "EVASION" => "gui_game:EvasionText", _ => "gui_game:AttackText" };
        var shown = pools.PopObject(pool, CombatTextSeconds);
        if (shown == null) return null;
        shown.SetParent(plates, keepPlacement: false);
        (shown.LocalRotation, shown.LocalScale) = (Quaternion.Identity, Vector3.One);

        var text = shown.Find("TweenObject/DamageText") is { } moving ? moving : shown.Find("DamageText");
        var gradient = text.Get<Gradient>();
        (gradient.StartColor, gradient.EndColor) = (startColor, endColor);
        text.Get<Outline>().Color = effectColor;
        text.Get<Text>().Content = content;
        return shown;
    }

    /// <summary>Combat texts go back to their pools, plates are gone with their heroes.</summary>
    public void ClearAllHUDs()
    {
        foreach (var plate in plates.Children)
            if (pools.ContainsKey(plate.Name)) pools.PushObject(plate.Name, plate);
            else plate.Destroy();
    }

    // --- Called by name only ---

    public readonly record struct HUDText(Vector3 position, string Type, string Text);

    readonly Queue<HUDText> waitingTexts = [];

    /// <summary>Shows combat texts that wait in the queue one by one.</summary>
    public IEnumerator<Wait> DisplayHUDRoutine()
    {
        var pause = Wait.Seconds(0.05f);
        yield return pause;
        while (true)
        {
            yield return Wait.Until(() => waitingTexts.Count > 0);
            var next = waitingTexts.Dequeue();
            DisplayHUDText(next.position, next.Type, next.Text);
            yield return pause;
        }
    }
}
