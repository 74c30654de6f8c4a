namespace Zererizoz.Client;

// Handing a level, an elemental level or runes on from one gear to another, for gold or for diamonds.
public partial class GameUIController
{
    /// <summary>The two gears of a request.</summary>
    sealed record Inheritance(Guid Source, Guid Goal)
    {
        public Inheritance(string source, string goal) : this(Guid.Parse(source), Guid.Parse(goal)) { }
    }

    // --- The enchant or awakening level ---

    public void SendInheritGearEnchantLevel(string sourceGearId, string goalGearId, bool usesOwnFirst, bool usesDia)
    {
        var gears = new Inheritance(sourceGearId, goalGearId);
        SendGenericCommand(usesDia
            ? new InheritGearEnchantLevelbyDiaCommandBody { extractionGearId = gears.Source, inheritGearId = gears.Goal }
            : new InheritGearEnchantLevelCommandBody { extractionGearId = gears.Source, inheritGearId = gears.Goal, ownFirstUse = usesOwnFirst }, gears);
    }

    public void ResponseInheritGearEnchantLevel(InheritGearEnchantLevelResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        Inherit(body.success, body.intheritGearOwned, source => SetLevel(source, body.extractionGearEnchantLevel, body.extractionGearAwakeningLevel),
            goal => SetLevel(goal, body.inheritGearEnchantLevel, body.inheritGearAwakeningLevel));
    }

    public void ResponseInheritGearEnchantLevel(InheritGearEnchantLevelbyDiaResponseBody body)
    {
        Hero.SetDia(body.dia);
        Inherit(isSuccess: true, body.intheritGearOwned, source => SetLevel(source, body.extractionGearEnchantLevel, body.extractionGearAwakeningLevel),
            goal => SetLevel(goal, body.inheritGearEnchantLevel, body.inheritGearAwakeningLevel));
    }

    // --- The elemental level ---

    public void SendInheritGearAttrEnchantLevel(string sourceGearId, string goalGearId, bool usesOwnFirst, bool usesDia)
    {
        var gears = new Inheritance(sourceGearId, goalGearId);
        SendGenericCommand(usesDia
            ? new InheritGearAttrEnchantLevelbyDiaCommandBody { extractionGearId = gears.Source, inheritGearId = gears.Goal }
            : new InheritGearAttrEnchantLevelCommandBody { extractionGearId = gears.Source, inheritGearId = gears.Goal, ownFirstUse = usesOwnFirst }, gears);
    }

    public void ResponseInheritGearAttrEnchantLevel(InheritGearAttrEnchantLevelResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        Inherit(body.success, body.inheritGearOwned, source => source.AttrEnchantLevel = body.extractionGearAttrEnchantLevel,
            goal => goal.AttrEnchantLevel = body.inheritGearAttrEnchantLevel);
    }

    public void ResponseInheritGearAttrEnchantLevel(InheritGearAttrEnchantLevelbyDiaResponseBody body)
    {
        Hero.SetDia(body.dia);
        Inherit(isSuccess: true, body.inheritGearOwned, source => source.AttrEnchantLevel = body.extractionGearAttrEnchantLevel,
            goal => goal.AttrEnchantLevel = body.inheritGearAttrEnchantLevel);
    }

    // --- Runes ---

    public void SendInheritGearRune(string sourceGearId, string goalGearId, bool usesOwnFirst, bool usesDia)
    {
        var gears = new Inheritance(sourceGearId, goalGearId);
        SendGenericCommand(usesDia
            ? new InheritGearRunebyDiaCommandBody { extractionGearId = gears.Source, inheritGearId = gears.Goal }
            : new InheritGearRuneCommandBody { extractionGearId = gears.Source, inheritGearId = gears.Goal, ownFirstUse = usesOwnFirst }, gears);
    }

    public void ResponseInheritGearRune(InheritGearRuneResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        Inherit(body.success, body.inheritGearOwned, source => source.SetRunes(body.extractionGearRunes), goal => goal.SetRunes(body.inheritGearRunes));
    }

    public void ResponseInheritGearRune(InheritGearRunebyDiaResponseBody body)
    {
        Hero.SetDia(body.dia);
        Inherit(isSuccess: true, body.inheritGearOwned, source => source.SetRunes(body.extractionGearRunes), goal => goal.SetRunes(body.inheritGearRunes));
    }

    // --- All three ---

    void Inherit(bool isSuccess, bool isGoalOwned, Action<HeroGear> changeSource, Action<HeroGear> changeGoal)
    {
        var gears = Request<Inheritance>();
        if (isSuccess)
        {
            Rework(gears.Source, isOwned: null, changeSource);
            Rework(gears.Goal, isGoalOwned, changeGoal);
        }
        Ui.UpdateInheritGear(Hero.FindGear($"{gears.Source}"), isSuccess);
        OfferBoth(gears);
    }

    void OfferBoth(Inheritance gears)
    {
        OfferAgain(Hero.FindGear($"{gears.Source}"));
        OfferAgain(Hero.FindGear($"{gears.Goal}"));
    }
}
