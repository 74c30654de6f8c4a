namespace Zererizoz.Client;

// A bead takes in others of the inventory. The panel shows what it would become.
public sealed partial class BeadPage
{
    const int PreciousGrade = 4;

    [Child("BeadLevelUp")] SceneObject enchanting;
    [Child("BeadLevelUp/Table/Slot")] ThingCell target;
    [Child("BeadLevelUp/Table/TextName")] Text targetName;
    [Child("BeadLevelUp/Table/Stat")] GainRow stat;
    [Child("BeadLevelUp/Table/Gauge/Fill")] Image gauge;
    [Child("BeadLevelUp/Table/Gauge/Text")] Text experience;
    [Child("BeadLevelUp/Table/TextIncrement")] Text increment;
    [Child("BeadLevelUp/Table/Grades")] SceneObject gradeRow;
    [Child("BeadLevelUp/ButtonLevelUp")] Button enchant;

    /// <summary>They stay chosen when sorting gives them other slots.</summary>
    readonly List<HeroBead> materials = [];

    HeroBead chosenBead;

    int MaterialExp => materials.Sum(bead => bead.Exp + bead.BeadLevel.Exp);

    void WakeEnchanting()
    {
        enchant.Does(SendBeadEnchant);
        Toggles.In(gradeRow).OnChanged(this, (isOn, number) =>
            PickMaterials(Hero.BeadInventoryList.Select(slot => slot.HeroBead).Where(bead => bead.BeadLevel.Grade == number + 1), isOn));
    }

    void PickMaterials(IEnumerable<HeroBead> beads, bool arePicked)
    {
        if (arePicked) materials.AddRange([.. beads.Except([chosenBead, .. materials])]);
        else materials.RemoveAll(beads.Contains);
        Draw();
    }

    void ClearMaterial()
    {
        materials.Clear();
        Toggles.In(gradeRow).Show(false, false, false);
    }

    void DrawEnchanting()
    {
        var bead = chosenBead;
        int total = bead.Exp + MaterialExp;
        var rows = Config.BeadLevelList.Where(row => (row.BeadId, row.BeadRankId) == (bead.BeadId, bead.BeadRankId));
        var then = rows.FirstOrDefault(row => row.RequiredExp > total) ?? rows.Last();
        Show(target, bead, corner: Say("A31_TXT_043", then.Level));
        float more = then.Level < Limits.BeadLevel ? then.Value - bead.BeadLevel.Value : 0;
        GainRow.Fill(stat, new(Config.GetAttrName(then.AttrId), $"{then.Value:n0}", $"{more:n0}"));
        (targetName.Content, experience.Content) = (bead.Title, Say("A31_TXT_048", $"{bead.Exp:n0}", $"{then.RequiredExp:n0}"));
        enchant.IsInteractable = MaterialExp > 0 || bead.Level >= Limits.BeadLevel;
        (increment.Content, gauge.FillAmount) = (Say("A31_TXT_061", $"{MaterialExp:n0}"), Math.Min(1, total / (float)Math.Max(then.RequiredExp, 1)));
    }

    void SendBeadEnchant()
    {
        if (chosenBead.Level >= Limits.BeadLevel) Window.Tell("A31_TXT_054");
        else Window.AskIf(materials.Exists(bead => bead.Exp > 0 || bead.BeadLevel.Grade == PreciousGrade), "A31_TXT_064", () =>
        {
            if (MaterialExp > 0) Window.BeadEnchantEvent.Raise(chosenBead.AccountHeroBeadId, SlotsOf(materials));
        });
    }

    public void UpdateBeadEnchant(HeroBead bead, bool hasRisen)
    {
        if (hasRisen && bead == chosenBead) ResultEffect.Play(Attempt.Success, target.Object);
        Draw();
        if (materials.Count == 0) ClearMaterial();
    }
}
