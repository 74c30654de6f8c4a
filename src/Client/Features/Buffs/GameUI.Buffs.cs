namespace Zererizoz.Client;

// A bonus of the hero has come or gone, or is bought.
public sealed partial class GameUI
{
    [Child(".")] public BuffPanel BuffPanel { get; private set; }

    /// <summary>Whoever changed a bonus of the hero calls this: it shows the buffs and all that depends on them.</summary>
    public void UpdateBuffs()
    {
        BuffPanel.ShowBuffIcons();
        if (Hero.FullMoonBuff is { IsLive: true }) Overheads.UpdatePlayerHUD();
        UpdateSetBuff(isFirst: false);
        ShowPowerInItsTime();
        HeroCorner.SetHP();
        if (CharacterPopup != null) CharacterPopup.UpdateCurrentDiaplay();
        SkillBar.UpdateHeroSkills();
    }

    /// <summary>Counts the sets that the hero wears. A new one is told, but not the first time.</summary>
    internal void UpdateSetBuff(bool isFirst) =>
        Hero.UpdateSetBuff((text, type, position) => DisplayToastMessage(text, type, (ToastPosition)position), isFirst);

    public void SendMoneyBuffUse(int buffId)
    {
        int price = Config.MoneyBuffList.Get(buffId).Price;
        if (buffId == MoneyBuffNo.ForGold && Hero.TotalGold < price) Tell("A06_TXT_009");
        else if (buffId != MoneyBuffNo.ForGold && Hero.Dia < price) Tell("A02_TXT_062");
        else Requests.SendMoneyBuffUse(buffId);
    }

    // --- Called by name only ---

    public void UpdateMoneyBuffUse() => UpdateBuffs();

    /// <summary>What gold and diamonds have bought ends.</summary>
    public void ClearGoodsBuffs()
    {
        SaveCurrentBattlePower();
        Hero.ClearGoodsBuffs();
        UpdateBuffs();
    }
}
