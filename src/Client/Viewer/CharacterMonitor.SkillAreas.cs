using System.Numerics;

namespace Zererizoz.Client;

// The area that a skill strikes, and the panel that edits it. It lies before the view's object and doesn't turn with the model.
public sealed partial class CharacterMonitor
{
    const string ShapeGroup = "Canvas/LeftBottomPanel/SetShapeGroup";

    [Child("Gizmo")] SkillAreaGizmo gizmo;
    [Child(ShapeGroup)] SceneObject shapeGroup;
    [Child($"{ShapeGroup}/SetSkillPanel")] CharacterMonitorInputFieldControl skillControl;
    [Child($"{ShapeGroup}/SetAreaPanel/InputFieldDistance")] InputField distanceField;
    [Child($"{ShapeGroup}/SetAnchorTypePanel/ButtonSelf")] Button selfButton;
    [Child($"{ShapeGroup}/SetAnchorTypePanel/ButtonTarget")] Button targetButton;
    [Child($"{ShapeGroup}/SetValuePanel/Title")] Text valuesTitle;
    [Child($"{ShapeGroup}/SetValuePanel/InputFieldValue1")] InputField firstValueField;
    [Child($"{ShapeGroup}/SetValuePanel/InputFieldValue2")] InputField secondValueField;

    int anchorType = SkillAnchor.AtCaster, areaType = SkillShape.Sector;
    float areaDistance, radius, angle = 360, width, height;
    bool showsArea;

    public void DrawGizmo() => showsArea = true;
    public void ClearGizmo() => showsArea = false;

    /// <summary>The panel goes on showing what it did.</summary>
    public void SetHeroSkill(int skillId)
    {
        if (Config.HeroSkillList.Find(skillId) is { } skill) TakeOver(skill, skill.AnchorType);
    }

    void SetDefaultHeroSkill()
    {
        const int skillsOfAClass = 5;
        WakeAreaPanel();
        var hero = ShownAs<CharacterMonitorHeroObject>();
        if (hero != null && Config.HeroSkillList.Find((hero.characterId - 1) * skillsOfAClass + 1) is { } first) ShowArea(first, first.AnchorType);
    }

    /// <summary>Any monster of the same model lends its skill.</summary>
    void SetDefaultMonsterSkill()
    {
        WakeAreaPanel();
        var shown = ShownAs<CharacterMonitorMonsterObject>();
        if (shown == null) return;
        int model = shown.monsterData.MonsterCharacterId;
        var skilled = Config.MonsterList.Find(monster => monster.MonsterCharacterId == model && monster.MonsterSkillList.Count > 0);
        Log.Info(skilled == null ? "Clear" : "Draw");
        if (skilled == null) ClearGizmo();
        else if (skilled.MonsterSkill is { } skill) ShowArea(skill, skill.AnchorType);
    }

    void ShowArea(ISkillArea skill, int anchor)
    {
        TakeOver(skill, anchor);
        ShowAreaValues();
        DrawGizmo();
    }

    void TakeOver(ISkillArea skill, int anchor)
    {
        (anchorType, areaType, areaDistance) = (anchor, skill.AreaType, skill.AreaDistance);
        (radius, angle, width, height) = (skill.Radius, skill.Angle, skill.Width, skill.Height);
    }

    // --- The panel ---

    void WakeAreaPanel()
    {
        if (shapeGroup.Active) return;
        shapeGroup.Active = true;
        OnSubmit(skillControl, skillId =>
        {
            SetHeroSkill(skillId);
            ShowAreaValues();
            DrawGizmo();
        });
        distanceField.Changed.On(this, text => areaDistance = CharacterMonitorUtils.NumberIn<float>(text));
        selfButton.Clicked.On(this, () => anchorType = SkillAnchor.AtCaster);
        targetButton.Clicked.On(this, () => anchorType = SkillAnchor.AtTarget);
        OnValue(firstValueField, value => radius = width = value);
        OnValue(secondValueField, value => angle = height = value);
    }

    void OnValue(InputField field, Action<float> written) => field.Changed.On(this, text =>
    {
        if (text != "") written(CharacterMonitorUtils.NumberIn<float>(text));
    });

    void ShowAreaValues()
    {
        bool isSector = areaType == SkillShape.Sector;
        distanceField.Content = areaDistance.ToText();
        valuesTitle.Content = isSector ? "Radius & Angle" : "Width & Height";
        firstValueField.Content = (isSector ? radius : width).ToText();
        secondValueField.Content = (isSector ? angle : height).ToText();
    }

    // --- The shape ---

    protected override void LateFrame()
    {
        gizmo.Object.Active = showsArea && areaType is SkillShape.Sector or SkillShape.Box;
        if (!gizmo.Object.Active) return;

        var anchor = Vector3.Zero;
        if (anchorType == SkillAnchor.AtCaster) (anchor, gizmo.Color) = (Position, new(255, 255, 0, 128));
        if (anchorType == SkillAnchor.AtTarget)
            (anchor, gizmo.Color) = (Position + Object.Forward * CharacterMonitorUtils.TargetDistance, new(255, 0, 255, 128));
        gizmo.Position = anchor + Object.Forward * areaDistance;
        if (areaType == SkillShape.Sector) gizmo.ShowSector(radius, angle);
        else gizmo.ShowBox(width, height);
    }
}
