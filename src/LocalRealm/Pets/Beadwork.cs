/*
 * Runs the bead game of a hero: beads are made for powder, put into sockets, fed to one another
 * and sorted. Add ties each client command to its handler, and the handlers share one BeadsOwned
 * per hero, in which a bead lies either in Loose or in Socketed. Both making commands go through
 * Make, which checks room and payment before Roll creates the beads, and PutAway gives a bead its
 * inventory slot. Handlers check first and pay last, so that a refusal leaves the beads as they
 * were. Socketed beads turn into stats through Bonuses, and Describe sends both lists to the
 * client.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The beads of a hero.</summary>
[Saved("BeadsOwned")]
sealed class BeadsOwned
{
    /// <summary>The bead inventory.</summary>
    public List<PDAccountHeroBead> Loose { get; init; } = [];

    /// <summary>
    /// Holds no two beads with the same beadId, and no more beads than the hero's beadSocketCount.
    /// Their socketId counts from 1, since 0 marks a loose bead.
    /// </summary>
    public List<PDAccountHeroBead> Socketed { get; init; } = [];

    /// <summary>
    /// Runs from 1 to Pets.BeadSteps. It picks the price row for the next making and limits the
    /// rank of the bead that comes out.
    /// </summary>
    public int StepId { get; set; } = 1;
}

/// <summary>Making, socketing and enchanting beads. The making step is the highest rank that a new bead can have.</summary>
sealed class Beadwork : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<BeadMakeOneCommandBody, BeadMakeOneResponseBody>(MakeOne);
        commands.Play<BeadMakeDozenCommandBody, BeadMakeDozenResponseBody>(MakeTen);
        commands.Play<BeadMakeStepChangeCommandBody, BeadMakeStepChangeResponseBody>(BuyStep);
        commands.Play<BeadEquipCommandBody, BeadEquipResponseBody>(Socket);
        commands.Play<BeadUnEquipCommandBody, BeadUnEquipResponseBody>(Unsocket);
        commands.Play<BeadEnchantCommandBody, BeadEnchantResponseBody>(Enchant);
        commands.Play<BeadArrangeInventoryCommandBody, BeadArrangeInventoryResponseBody>(Arrange);
        commands.Play<BeadSocketExtendCommandBody, BeadSocketExtendResponseBody>(OpenSocket);
    }

    // --- Making ---

    Reply<BeadMakeOneResponseBody> MakeOne(Player player, BeadMakeOneCommandBody command)
    {
        var hero = player.Hero;
        // The pattern wants an array of exactly one bead, so the null of a refused making ends
        // here too.
        if (Make(hero, 1, step => step.make1xBeadPowder) is not [var bead]) return NotNow;
        return new BeadMakeOneResponseBody { accountHeroBead = bead, beadPowder = hero.Self.beadPowder, NextBeadMakeStepId = hero.Of<BeadsOwned>().StepId };
    }

    /// <summary>
    /// Makes ten beads for a single price, that of the step at which the hero starts. The step
    /// still moves after each of the ten.
    /// </summary>
    Reply<BeadMakeDozenResponseBody> MakeTen(Player player, BeadMakeDozenCommandBody command)
    {
        var hero = player.Hero;
        if (Make(hero, 10, step => step.make10xBeadPowder) is not { } made) return NotNow;
        return new BeadMakeDozenResponseBody { accountHeroBeads = made, beadPowder = hero.Self.beadPowder, NextBeadMakeStepId = hero.Of<BeadsOwned>().StepId };
    }

    /// <returns>null if he lacks room or powder.</returns>
    PDAccountHeroBead[] Make(Hero hero, int count, Func<WPDBeadMakeStep, int> price)
    {
        var beads = hero.Of<BeadsOwned>();
        // Throws if no row has this step, so whatever sets StepId must keep it within the table.
        var step = Tables.beadMakeSteps.First(row => row.stepId == beads.StepId);
        // Room is checked before Pay, so a full inventory costs no powder. With 95 loose beads and
        // 100 slots, ten more are refused but one is not.
        if (beads.Loose.Count + count > Rules.beadInventorySlotCount || !hero.Pay(Currency.BeadPowder, price(step))) return null;
        // Counts as one use, whether one bead is made or ten.
        hero.Did(new Deed.Used(Facility.Beads));
        // The spread runs Roll right here, once per bead. Left as a lazy query, it would make new
        // beads each time somebody read it.
        return [.. Enumerable.Range(0, count).Select(_ => Roll(beads))];
    }

    /// <summary>Each bead leads to the next step, or back to the first.</summary>
    PDAccountHeroBead Roll(BeadsOwned beads)
    {
        // Next(2) gives 0 or 1, so step 3 makes a bead of rank 3 or 2. At step 1 the Max keeps the
        // rank from falling to 0.
        var bead = new PDAccountHeroBead
        {
            accountHeroBeadId = Guid.NewGuid(), beadId = 1 + Luck.Next(Pets.BeadKinds), beadRankId = Math.Max(1, beads.StepId - Luck.Next(2)), beadLevel = 1,
        };
        // Below the last step, 0 and 1 out of 0 to 4 lead on, a chance of two in five. Otherwise,
        // and from the last step, it goes back to 1. This must follow the making of the bead,
        // whose rank depends on the old step.
        beads.StepId = beads.StepId < Pets.BeadSteps && Luck.Next(5) < 2 ? beads.StepId + 1 : 1;
        return PutAway(beads, bead);
    }

    /// <summary>
    /// Takes a bead that is in neither list, so callers remove it from Socketed first. They also
    /// check for room, because nothing here does.
    /// </summary>
    static PDAccountHeroBead PutAway(BeadsOwned beads, PDAccountHeroBead bead)
    {
        (bead.slotNo, bead.socketId) = (beads.Loose.Select(other => other.slotNo).FirstFree(), 0);
        // Added only after its slot was chosen, or the bead's own old slotNo would count as taken.
        beads.Loose.Add(bead);
        return bead;
    }

    Reply<BeadMakeStepChangeResponseBody> BuyStep(Player player, BeadMakeStepChangeCommandBody command)
    {
        var beads = player.Hero.Of<BeadsOwned>();
        // At the last step there is nothing higher to buy, and the draw below would go past the
        // table. The step is tested first so that this costs no diamonds.
        if (beads.StepId >= Pets.BeadSteps || !player.Hero.PayDia(Rules.beadMakeStepChangeUnOwnDia)) return NotNow;
        // The upper bound of Next is exclusive, so the new step is higher than the old one and at
        // most BeadSteps. With 5 steps and the hero at 2, Next gives 2 to 4 and the result is 3 to
        // 5.
        beads.StepId = Luck.Next(beads.StepId, Pets.BeadSteps) + 1;
        return new BeadMakeStepChangeResponseBody { dia = player.Hero.Self.dia, beadMakeStepId = beads.StepId };
    }

    // --- Sockets ---

    static Reply<BeadEquipResponseBody> Socket(Player player, BeadEquipCommandBody command)
    {
        var beads = player.Hero.Of<BeadsOwned>();
        if (beads.Loose.Find(bead => bead.slotNo == command.slotNo) is not { } bead) return NotNow;
        // A bead of the same beadId blocks the socket even if its rank or level differs.
        if (beads.Socketed.Count >= player.Hero.Self.beadSocketCount || beads.Socketed.Exists(other => other.beadId == bead.beadId)) return NotNow;
        // Fills the lowest gap: with sockets 1 and 3 in use, the bead goes into 2.
        bead.socketId = beads.Socketed.Select(other => other.socketId).FirstFree(first: 1);
        beads.Loose.Remove(bead);
        beads.Socketed.Add(bead);
        return new BeadEquipResponseBody { socketId = bead.socketId };
    }

    Reply<BeadUnEquipResponseBody> Unsocket(Player player, BeadUnEquipCommandBody command)
    {
        var beads = player.Hero.Of<BeadsOwned>();
        var bead = beads.Socketed.Find(bead => bead.socketId == command.socketId);
        if (bead == null || beads.Loose.Count >= Rules.beadInventorySlotCount) return NotNow;
        beads.Socketed.Remove(bead);
        return new BeadUnEquipResponseBody { slotNo = PutAway(beads, bead).slotNo };
    }

    Reply<BeadSocketExtendResponseBody> OpenSocket(Player player, BeadSocketExtendCommandBody command)
    {
        var self = player.Hero.Self;
        var recipe = Tables.beadSocketExtendRecipes.FirstOrDefault(row => row.socketId == command.socketId);
        // Sockets open strictly in order. With 3 open, only a request for socket 4 passes.
        if (recipe == null || command.socketId != self.beadSocketCount + 1) return NotNow;
        // Free if the hero's tradition comes with that many sockets, otherwise paid. For socket 4,
        // a tradition with 4 pays nothing and one with 3 pays unOwnDia.
        if (Realm.Data.TraditionOf(self).beadSocketCount < command.socketId && !player.Hero.PayDia(recipe.unOwnDia)) return NotNow;
        self.beadSocketCount++;
        return new BeadSocketExtendResponseBody { dia = self.dia };
    }

    // --- Levels ---

    static IEnumerable<WPDBeadLevel> LevelsOf(GameData data, PDAccountHeroBead bead) =>
        data.Index(static tables => tables.beadLevels, static row => (row.beadId, row.beadRankId))[(bead.beadId, bead.beadRankId)];

    static WPDBeadLevel LevelOf(GameData data, PDAccountHeroBead bead) => LevelsOf(data, bead).First(row => row.level == bead.beadLevel);

    /// <summary>A material gives what its level is worth, and all that it was given itself.</summary>
    Reply<BeadEnchantResponseBody> Enchant(Player player, BeadEnchantCommandBody command)
    {
        var (beads, ids) = (player.Hero.Of<BeadsOwned>(), command.materialBeadIds ?? []);
        // The bead to improve may be loose or socketed, whereas its materials must be loose.
        var bead = beads.Loose.Concat(beads.Socketed).FirstOrDefault(bead => bead.accountHeroBeadId == command.beadId);
        var materials = beads.Loose.FindAll(other => other != bead && ids.Contains(other.accountHeroBeadId));
        // The counts differ if an id is unknown, given twice, socketed or that of the bead itself,
        // and then nothing is used up. An empty list needs its own test, because 0 would equal 0.
        if (bead is not { beadLevel: < Limits.BeadLevel } || ids.Length == 0 || materials.Count != ids.Length) return NotNow;
        beads.Loose.RemoveAll(materials.Contains);
        // A material with 50 exp, whose level row is worth 20, adds 70.
        bead.exp += materials.Sum(material => material.exp + LevelOf(Realm.Data, material).exp);
        // Finds the level anew from the total, so one enchantment can skip levels. If the rows
        // require 100 and 300, a total of 150 lands on the second. This relies on rows in
        // ascending order, and a total beyond them all gives the highest level.
        bead.beadLevel = LevelsOf(Realm.Data, bead).FirstOrDefault(row => row.requiredExp > bead.exp)?.level ?? Limits.BeadLevel;
        return new BeadEnchantResponseBody { exp = bead.exp, level = bead.beadLevel };
    }

    static Reply<BeadArrangeInventoryResponseBody> Arrange(Player player, BeadArrangeInventoryCommandBody command)
    {
        // Highest rank first, then most exp; the minus puts the lower beadId first among equals.
        PDAccountHeroBead[] sorted = [.. player.Hero.Of<BeadsOwned>().Loose.OrderByDescending(bead => (bead.beadRankId, bead.exp, -bead.beadId))];
        // Only the slot numbers change, closing gaps from 0 up, while Loose keeps its own order.
        // The reply lists the ids by slot.
        foreach (var (slotNo, bead) in sorted.Index()) bead.slotNo = slotNo;
        return new BeadArrangeInventoryResponseBody { accountHeroBeadIds = [.. sorted.Select(bead => bead.accountHeroBeadId)] };
    }

    /// <summary>Beads work only while a pet goes with the hero.</summary>
    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero) =>
        from bead in hero.Of<BeadsOwned>().Socketed
        where hero.Companion != null
        let level = LevelOf(data, bead)
        select new Bonus(level.attrId, level.value);

    // --- What clients load ---

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        snapshot.beadInventorySlots = [.. hero.Of<BeadsOwned>().Loose.Select(bead =>
        {
            // The client's form wants the id as text and calls the level by another name, so both
            // are set by hand.
            var form = Alike<PDAccountHeroBead, WPDBeadInventorySlot>.Of(bead);
            (form.accountHeroBeadId, form.level) = ($"{bead.accountHeroBeadId}", bead.beadLevel);
            return form;
        })];
        snapshot.beadSockets = [.. hero.Of<BeadsOwned>().Socketed.Select(bead =>
        {
            var form = Alike<PDAccountHeroBead, WPDBeadSocket>.Of(bead);
            (form.accountHeroBeadId, form.level) = ($"{bead.accountHeroBeadId}", bead.beadLevel);
            return form;
        })];
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.beadMakeStepId = player.Hero.Of<BeadsOwned>().StepId;

    public override void Outfit(Hero veteran) => veteran.Self.beadPowder = 20_000;
}
