using System.Numerics;

namespace Zererizoz.Client;

// The column of controls at the left. The scene's own buttons and toggles call the public methods by name.
public sealed partial class CharacterMonitor
{
    const string Column = "Canvas/LeftTopPanel";

    [Child("Canvas/TouchPanel")] CharacterMonitorTouchPanel touchPanel;
    [Child($"{Column}/SetPlayerGroup")] SceneObject playerSettingGroup;
    [Child($"{Column}/HeroCreationSectorTitle/FoldoutMark")] SceneObject playerSettingGroupFoldout;
    [Child($"{Column}/SetPlayerGroup/SetHeroGearSlotPanel")] CharacterMonitorInputFieldControl playerGearSetting;
    [Child($"{Column}/CreateMonsterGroup")] SceneObject monsterCreationGroup;
    [Child($"{Column}/MonsterCreationSectorTitle/FoldoutMark")] SceneObject monsterCreationGroupFoldout;
    [Child($"{Column}/CreateMonsterGroup/CreateMonsterPanel")] CharacterMonitorInputFieldControl monsterCreation;
    [Child($"{Column}/CreateMonsterGroup/CreateMonsterByCharacterIdPanel")] CharacterMonitorInputFieldControl monsterCreationById;
    [Child($"{Column}/SettingsGroup")] SceneObject settingsGroup;
    [Child($"{Column}/SettingsSectorTitle/FoldoutMark")] SceneObject settingsGroupFoldout;

    /// <summary>Everything is loaded: the controls come alive.</summary>
    public void Initialize()
    {
        leftTopPanel.Active = true;
        touchPanel.OnDragYRotation.On(this, Turn);
        OnSubmit(playerGearSetting, ChangePlayerEquipment);
        OnSubmit(monsterCreation, CreateMonster);
        OnSubmit(monsterCreationById, CreateMonsterOfModel);
        LogDebug("준비 완료.");
        App.Display.Quality = 3;
    }

    void OnSubmit(CharacterMonitorInputFieldControl control, Action<int> submitted)
    {
        control.Initialize();
        control.OnClickedSubmitButton.On(this, text => submitted(CharacterMonitorUtils.NumberIn<int>(text)));
    }

    public void OnClickFoldout(string category)
    {
        switch (category)
        {
            case "Parameters": SetPanelFoldout(parameterList, parameterListFoldout); break;
            case "SetPlayerGroup": SetPanelFoldout(playerSettingGroup, playerSettingGroupFoldout); break;
            case "CreateMonsterGroup": SetPanelFoldout(monsterCreationGroup, monsterCreationGroupFoldout); break;
            case "SettingsGroup": SetPanelFoldout(settingsGroup, settingsGroupFoldout); break;
        }
    }

    static void SetPanelFoldout(SceneObject panel, SceneObject mark)
    {
        panel.Active = !panel.Active;
        mark.LocalAngles = Vector3.UnitZ * (panel.Active ? 0 : 180);
    }

    public void ToggleSettings(string propertyName)
    {
        var toggle = settingsGroup.Find<Toggle>($"{propertyName}Toggle/ToggleBackground/Toggle");
        if (toggle == null) return;
        var settings = CharacterMonitorSettings.Current;
        switch (propertyName)
        {
            case nameof(settings.IsPlayCastingEvent): settings.IsPlayCastingEvent = toggle.IsOn; break;
            case nameof(settings.IsPlayHitEvent): settings.IsPlayHitEvent = toggle.IsOn; break;
            case nameof(settings.IsPlaySummonEvent): settings.IsPlaySummonEvent = toggle.IsOn; break;
            case nameof(settings.IsPlayProjectileEvent): settings.IsPlayProjectileEvent = toggle.IsOn; break;
            case nameof(settings.IsPlayBulletHitEvent): settings.IsPlayBulletHitEvent = toggle.IsOn; break;
        }
    }
}
