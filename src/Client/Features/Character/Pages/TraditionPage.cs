namespace Zererizoz.Client;

/// <summary>What the hero's tradition gives him, and what the next one adds and costs.</summary>
public sealed partial class TraditionPage : CharacterPage
{
    [Child("ImageCenterBackground/ImageCharacterName/Text")] Text heroName;
    [Child("ImageCenterBackground/ImageBattlePoint/Text")] Text power;
    [Child("ImageCenterBackground/Place")] SceneObject place;
    [Child("ImageCenterBackground/ImageLevel/LevelLimit")] Text levelLimit;
    [Child("ImageBuff/BuffList")] Rows buffs;
    [Child("ImageCondition/TextReqLvl/Text")] Text heroLevel;
    [Child("ImageCondition/TextReqRes/ImageGold")] PriceTag gold;
    [Child("ImageCondition/TextReqRes/ImageMagic")] PriceTag powder;
    [Child("ButtonTradition")] Button acquire;

    protected override void Wake()
    {
        acquire.Does(() => Window.AcquireTradition.Raise());
        heroName.Follow(() => Hero.TotalLevel, level => Say("A03_TXT_001", level, Hero.Name));
        power.Follow(() => Hero.BattlePower, points => Say("A03_TXT_002", points));
    }

    public override void Enter()
    {
        var (now, next) = (Config.TraditionList.Find(Hero.Tradition), Config.TraditionList.Find(Hero.Tradition + 1));
        int limit = (Hero.Tradition + 1) * Levels.OfTradition;
        Window.ShowHero(place, Hero.CostumeId);
        levelLimit.Content = next == null ? Say("A03_TXT_237") : Say("A03_TXT_360", limit, limit + Levels.OfTradition);
        buffs.Show(
        [
            .. now.GetTraditionListByHeroId(Hero.CharacterId).Select(buff => Gain.Of(buff.AttrId, buff.Value, next?.GetBuffValue(buff.HeroId, buff.AttrId))),
            new(Say("A03_TXT_282"), $"{now.MaxFP:n0}", (next?.MaxFP - now.MaxFP)?.ToString("#,##0")),
        ]);
        heroLevel.Content = Say("A03_TXT_229", limit);
        gold.Show(Money.TotalGold, next == null ? 0 : now.RequiredGold);
        powder.Show(Money.MagicPowder, next == null ? 0 : now.RequiredMagicPowder);
        acquire.IsInteractable = next != null;
    }
}
