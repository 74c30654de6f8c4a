namespace Zererizoz.Client;

/// <summary>
/// HP and battle power in the corner. Whatever may change the hero's stats calls <see cref="SaveCurrentBattlePower"/> first,
/// and <see cref="DisplayBattlePower"/> and <see cref="SetBattlePower"/> once they have changed.
/// </summary>
public sealed partial class GameUI
{
    [Child("Canvas/PanelCharacterInfo/SliderHp")] Slider hpSlider;
    [Child("Canvas/PanelCharacterInfo/SliderHp/Text")] Text hpText;
    [Child("Canvas/PanelCharacterInfo/TextBattlePower")] Text battlePowerText;

    public void SetHP()
    {
        var hero = Config.SelectedPlayCharacter;
        if (hero.HpBar < 0) hero.HpBar = hero.Hp;
        int shown = hero.HpBar > hero.TotalMaxHp ? hero.Hp : hero.HpBar;
        hpSlider.Value = shown / hero.TotalMaxHp;
        hpText.Content = $"{shown}";
        ShowHpWarning();
    }

    public void SetBattlePower() => battlePowerText.Content = Say("A02_TXT_001", Config.SelectedPlayCharacter.BattlePower);

    public void SaveCurrentBattlePower() => OldBattlePower = Config.SelectedPlayCharacter.BattlePower;

    /// <summary>Tells how much stronger or weaker the hero has become.</summary>
    public void DisplayBattlePower()
    {
        var hero = Config.SelectedPlayCharacter;
        hero.UpdateBattlePower();
        if (hero.BattlePower == OldBattlePower) return;
        DisplayToastMessage($"{hero.BattlePower - OldBattlePower}", ToastType.BattlePower, ToastPosition.BattlePower);
        SaveCurrentBattlePower();
    }

    /// <summary>The plate over the hero's own head.</summary>
    public void UpdatePlayerHUD()
    {
        var hero = Config.SelectedPlayCharacter;
        var plate = m_trnfPanelHUD.Find<HUDControl>($"{hero.CharacterAccountId}");
        if (plate == null) return;
        string name = InGameController.Inst.NameOnPlate(hero.CharacterAccountId) ?? hero.ColoredName;
        plate.SetHUD(
            name, hero.FameId, hero.FameTitle, hero.Tradition, hero.Guild?.Name ?? "", hero.AchieveId, hero.AchieveTitle, hero.IsGM,
            hero.CharacterAccountId == hero.ArenaWinnerId, hero.CharacterAccountId == hero.TournamentArenaWinnerId, hero.FullMoonBuffId);
    }
}
