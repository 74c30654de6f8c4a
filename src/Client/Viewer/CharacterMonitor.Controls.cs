using System.Numerics;

namespace Zererizoz.Client;

// The column of controls at the left. The scene's own buttons and toggles call the public methods by name.
public sealed partial class CharacterMonitor
{
    const string Column = "Canvas/LeftTopPanel";

    [Child("Canvas/TouchPanel")] CharacterMonitorTouchPanel m_touchPanel;
    [Child($"{Column}/SetPlayerGroup")] SceneObject m_trnfPlayerSettingGroup;
    [Child($"{Column}/HeroCreationSectorTitle/FoldoutMark")] SceneObject m_trnfPlayerSettingGroupFoldout;
    [Child($"{Column}/SetPlayerGroup/SetHeroGearSlotPanel")] CharacterMonitorInputFieldControl m_playerGearSettingControl;
    [Child($"{Column}/CreateMonsterGroup")] SceneObject m_trnfMonsterCreationGroup;
    [Child($"{Column}/MonsterCreationSectorTitle/FoldoutMark")] SceneObject m_trnfMonsterCreationGroupFoldout;
    [Child($"{Column}/CreateMonsterGroup/CreateMonsterPanel")] CharacterMonitorInputFieldControl m_monsterCreationControl;
    [Child($"{Column}/CreateMonsterGroup/CreateMonsterByCharacterIdPanel")] CharacterMonitorInputFieldControl m_monsterCreationByIdControl;
    [Child($"{Column}/SettingsGroup")] SceneObject m_trnfSettingsGroup;
    [Child($"{Column}/SettingsSectorTitle/FoldoutMark")] SceneObject m_trnfSettingsGroupFoldout;

    /// <summary>Everything is loaded: the controls come alive.</summary>
    public void Initialize()
    {
        m_trnfLeftTopPanel.Active = true;
        m_touchPanel.OnDragYRotation.On(this, Turn);
        OnSubmit(m_playerGearSettingControl, ChangePlayerEquipment);
        OnSubmit(m_monsterCreationControl, CreateMonster);
        OnSubmit(m_monsterCreationByIdControl, CreateMonsterByCharacterId);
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
            case "Parameters": SetPanelFoldout(m_trnfPrameterContainer, m_trnfAnimatorParameterFoldoutButton); break;
            case "SetPlayerGroup": SetPanelFoldout(m_trnfPlayerSettingGroup, m_trnfPlayerSettingGroupFoldout); break;
            case "CreateMonsterGroup": SetPanelFoldout(m_trnfMonsterCreationGroup, m_trnfMonsterCreationGroupFoldout); break;
            case "SettingsGroup": SetPanelFoldout(m_trnfSettingsGroup, m_trnfSettingsGroupFoldout); break;
        }
    }

    static void SetPanelFoldout(SceneObject panel, SceneObject mark)
    {
        panel.Active = !panel.Active;
        mark.LocalAngles = Vector3.UnitZ * (panel.Active ? 0 : 180);
    }

    public void ToggleSettings(string propertyName)
    {
        var toggle = m_trnfSettingsGroup.Find<Toggle>($"{propertyName}Toggle/ToggleBackground/Toggle");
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
