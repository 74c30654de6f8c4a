using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What floats over the heads: plates with names, and the numbers of a fight. Each plate is moved by its owner.</summary>
public sealed partial class Overheads : HudBehaviour
{
    const float CombatTextHeight = 2.3f, BlockHigherBy = 0.5f, CombatTextSeconds = 1;

    /// <summary>After this time a text has risen so far that another one can follow it.</summary>
    const float LaneSeconds = 0.45f;

    [Child("Canvas/PanelHUD")] SceneObject m_trnfPanelHUD;

    SceneObject m_trnfHUDPref, m_trnfNPCHUDPref;
    ObjectPoolManager m_gameUIObjectPool;

    /// <summary>Where the latest texts drift to, and until when another one there would cover them.</summary>
    readonly List<(Vector2 Place, float Until)> drifting = [];

    readonly List<HUDControl> crowd = [];

    public void LoadHudTemplates()
    {
        m_trnfHUDPref = Config.LoadBundleAsset<SceneObject>("gui_game", "HUD");
        m_trnfNPCHUDPref = Config.LoadBundleAsset<SceneObject>("gui_game", "NPCHUD");
        m_gameUIObjectPool = Object.Add<ObjectPoolManager>();
        m_gameUIObjectPool.container.SetParent(Ui.m_trnfCanvas, keepPlacement: false);
        m_gameUIObjectPool.AddObjectPoolByAssetBundle("gui_game", "AttackText", 3);
        m_gameUIObjectPool.AddObjectPoolByAssetBundle("gui_game", "EvasionText", 3);
        m_gameUIObjectPool.AddObjectPoolByAssetBundle("gui_game", "CriticalText", 1);
    }

    /// <summary>The plate over the hero's own head.</summary>
    public void UpdatePlayerHUD()
    {
        var hero = Hero;
        var plate = m_trnfPanelHUD.Find<HUDControl>($"{hero.CharacterAccountId}");
        if (plate == null) return;
        string name = InGameController.Inst.NameOnPlate(hero.CharacterAccountId) ?? hero.ColoredName;
        plate.SetHUD(
            name, hero.FameId, hero.FameTitle, hero.Tradition, hero.Guild?.Name ?? "", hero.AchieveId, hero.AchieveTitle, hero.IsGM,
            hero.CharacterAccountId == hero.ArenaWinnerId, hero.CharacterAccountId == hero.TournamentArenaWinnerId, hero.FullMoonBuffId);
    }

    // --- Plates ---

    public SceneObject CreateHUD(int nAccountHeroId)
    {
        var plate = AddPlate(m_trnfHUDPref);
        plate.Name = $"{nAccountHeroId}";
        if (nAccountHeroId == InGameController.Inst.PlayerId) plate.Get<HUDControl>().OnClickedHud.On(this, Ui.OpenGameSettingPopup);
        else plate.Need("AutoBattle/HUDButton").Active = false;
        return plate;
    }

    public SceneObject CreateNPCHUD() => AddPlate(m_trnfNPCHUDPref);

    /// <summary>A few times a second is often enough.</summary>
    public void SortCrowd()
    {
        if (Clock.FrameCount % 10 != 0) return;
        crowd.Clear();
        for (int i = 0; i < m_trnfPanelHUD.ChildCount; i++)
            if (m_trnfPanelHUD.Child(i) is { Active: true } plate && plate.Get<HUDControl>() is var control && control != null) crowd.Add(control);
        HUDControl.GiveWay(crowd);
    }

    /// <summary>It wakes before it comes onto the panel, which may be hidden: its owner writes on it at once.</summary>
    SceneObject AddPlate(SceneObject template)
    {
        var plate = template.Copy();
        plate.SetParent(m_trnfPanelHUD, keepPlacement: false);
        return plate;
    }

    public void ClearHUDs() => m_trnfPanelHUD.DestroyChildren();

    // --- Combat texts ---

    /// <param name="position">where the one who was hit stands.</param>
    /// <param name="sType">"CRITICAL", "ATTACKED" for what the own hero takes, "EVASION" and "BLOCK", which bring their own word;
    /// anything else is a plain hit.</param>
    /// <returns>none for what nobody can see.</returns>
    public SceneObject DisplayHUDText(Vector3 position, string sType, string sText)
    {
        var camera = Camera.Main;
        if (camera == null || !m_trnfPanelHUD.IsActiveInTree) return null;
        position.Y += sType == "BLOCK" ? BlockHigherBy + CombatTextHeight : CombatTextHeight;
        if (position.AheadOf(camera) <= 0) return null;

        Color soot = new(44, 40, 37), ice = new(169, 241, 238), sky = new(15, 213, 255);
        var shown = sType switch
        {
            "EVASION" => CreateHUDText(Say("A02_TXT_017"), new(255, 252, 5), new(255, 174, 0), new(88, 15, 13), sType),
            "BLOCK" => CreateHUDText(Say("A02_TXT_018"), ice, sky, soot, sType),
            "CRITICAL" => CreateHUDText(sText, ice, sky, soot, sType),
            "ATTACKED" => CreateHUDText(sText, new(255, 176, 5), new(255, 0, 0), soot, sType),
            _ => CreateHUDText(sText, Color.White, Color.White, soot, sType),
        };
        if (shown == null) return null;
        shown.Rectangle.PlaceOver(position, camera);
        if (shown.Find<CombatDrift>("TweenObject") is { } drift) drift.Lane = FreeLane(shown.Rectangle.AnchoredPosition);
        return shown;
    }

    public void PlayerDisplayHUDText(Vector3 position, string sType, string sText) => DisplayHUDText(position, sType, sText);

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

    SceneObject CreateHUDText(string sText, Color startColor, Color endColor, Color effectColor, string sType)
    {
        if (m_gameUIObjectPool == null) return null;
        string pool = sType switch { "CRITICAL" => "gui_game:CriticalText", "EVASION" => "gui_game:EvasionText", _ => "gui_game:AttackText" };
        var shown = m_gameUIObjectPool.PopObject(pool, CombatTextSeconds);
        if (shown == null) return null;
        shown.SetParent(m_trnfPanelHUD, keepPlacement: false);
        (shown.LocalRotation, shown.LocalScale) = (Quaternion.Identity, Vector3.One);

        var text = shown.Find("TweenObject/DamageText") is { } moving ? moving : shown.Find("DamageText");
        var gradient = text.Get<Gradient>();
        (gradient.StartColor, gradient.EndColor) = (startColor, endColor);
        text.Get<Outline>().Color = effectColor;
        text.Get<Text>().Content = sText;
        return shown;
    }

    /// <summary>Combat texts go back to their pools, plates are gone with their heroes.</summary>
    public void ClearAllHUDs()
    {
        foreach (var plate in m_trnfPanelHUD.Children)
            if (m_gameUIObjectPool.ContainsKey(plate.Name)) m_gameUIObjectPool.PushObject(plate.Name, plate);
            else plate.Destroy();
    }

    // --- Called by name only ---

    public readonly record struct HUDText(Vector3 position, string Type, string Text);

    readonly Queue<HUDText> m_queueHUD = [];

    /// <summary>Shows combat texts that wait in the queue one by one.</summary>
    public IEnumerator<Wait> DisplayHUDRoutine()
    {
        var pause = Wait.Seconds(0.05f);
        yield return pause;
        while (true)
        {
            yield return Wait.Until(() => m_queueHUD.Count > 0);
            var next = m_queueHUD.Dequeue();
            DisplayHUDText(next.position, next.Type, next.Text);
            yield return pause;
        }
    }
}
