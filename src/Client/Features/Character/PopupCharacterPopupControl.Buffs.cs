using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.Client;

// Pages to read: what a title, the sets of gear and a constellation give, and that a new tradition has begun.
public sealed partial class PopupCharacterPopupControl
{
    const int EnchantSets = 1;
    const float TitleBuffsWidth = 652, SetTableWidth = 952, CycleBlockWidth = 424, EffectSeconds = 2;

    static readonly Color ActiveSet = ColorUtility.Green;
    static readonly int[] CycleAttributes = [PhysicalOffense, MagicalOffense, PhysicalDefense, MagicalDefense, Accuracy, Dodge, MaxHp];

    [Child("ImageBuffInfo")] SceneObject buffPage;
    [Child("ImageBuffInfo/TextBuffName")] Text buffTitle;
    [Child("ImageBuffInfo/Buffs/Viewport/Content")] SceneObject buffRows;
    [Child("ImageBuffInfo/ButtonClose")] Button closeBuffs;
    [Child("ImageActive")] SceneObject cyclePage;
    [Child("ImageActive/ActiveInfo1")] SceneObject firstCycle;
    [Child("ImageActive/ActiveInfo2")] SceneObject secondCycle;
    [Child("ImageActive/ButtonClose")] Button closeCycles;
    [Child("ImageResult")] SceneObject traditionPage;
    [Child("ImageResult/ButtonClose")] Button closeTradition;

    SceneObject traditionEffect;

    // --- Titles and sets ---

    public void OpenBuffInfo(string title, IEnumerable<BaseBuff> buffList)
    {
        OpenBuffPage(title, TitleBuffsWidth);
        foreach (var buff in buffList) ShowBuff(AddBuffRow("TextBuff"), buff.AttrId, buff.Value);
    }

    /// <param name="sets">1 for the sets of enchanted gear; any other number for those of grades.</param>
    public void OpenBuffInfo2(int sets)
    {
        OpenBuffPage(Say(sets == EnchantSets ? "A03_TXT_274" : "A03_TXT_276"), SetTableWidth);
        if (sets == EnchantSets)
            foreach (var set in Config.EquippedGearEnchantSetList)
                AddSet("A03_TXT_275", set.EnchantLevel, set.Count, set.EquippedGearEnchantSetBuffList, set.SetId == Hero.EnchantBuffID);
        else
            foreach (var set in Config.EquippedGearGradeSetList)
                AddSet(KeyOf(set), Config.GetGradeName(set.Grade), set.Count, set.EquippedGearGradeSetBuffList, set.SetId == Hero.GradeBuffID);
    }

    static string KeyOf(EquippedGearGradeSet set)
    {
        if (set.Blessed) return "A03_TXT_436";
        if (set.Grade <= 4) return "A03_TXT_277";
        Log.Info($"equippedGearGradeSet.Grade ::: {set.Grade}");
        return "A03_TXT_497";
    }

    void AddSet(string key, object condition, int count, IReadOnlyList<BaseBuff> buffs, bool isActive)
    {
        var row = AddBuffRow("TextBuff2");
        row.Content = Say(key, condition, count, buffs[0].Name, buffs[0].Value / 100, buffs[1].Name, buffs[1].Value / 100);
        if (isActive) row.Color = ActiveSet;
    }

    void OpenBuffPage(string title, float width)
    {
        ShowPage(buffPage);
        closeBuffs.Does(CloseBuffInfo);
        buffRows.DestroyChildren();
        (buffTitle.Content, buffPage.Rectangle.Width) = (title, width);
    }

    Text AddBuffRow(string template) => Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", template).Copy(buffRows).Get<Text>();

    static void ShowBuff(Text row, int attrId, float value) => CardParts.Write(row, Config.GetAttrName(attrId), Config.FormatAttributeValue(attrId, value));

    public void CloseBuffInfo()
    {
        HidePage(buffPage);
        buffRows.DestroyChildren();
    }

    // --- Constellations ---

    /// <summary>The last cycle that the hero has completed, and the one after it. Before he has completed one, the first two.</summary>
    public void OpenConstellationBuff(Constellation constellation, int stepNo)
    {
        ShowPage(cyclePage);
        closeCycles.Does(CloseConstellationBuff);
        var step = constellation.GetConstellationStep(stepNo);
        int completed = step.MaxEntryId == Limits.StarsACycle ? step.MaxCycle : step.MaxCycle - 1, first = Math.Max(completed, 1);
        secondCycle.Active = step.GetConstellationCycle(first + 1) != null;
        cyclePage.Rectangle.Width = 56 + CycleBlockWidth * (secondCycle.Active ? 2 : 1);
        Show(firstCycle, first);
        if (secondCycle.Active) Show(secondCycle, first + 1);

        void Show(SceneObject block, int cycle)
        {
            var (color, state) = cycle <= completed ? ("#74E521", "A03_TXT_304") : ("#DBA771", "A03_TXT_305");
            block.Need<Text>("TextTit").Content = $"<color={color}>{Say("A03_TXT_303", constellation.Name, cycle, Say(state))}</color>";
            ShowBuffs(block, step.GetConstellationCycle(cycle));
        }
    }

    static void ShowBuffs(SceneObject block, ConstellationCycle cycle)
    {
        foreach (var (line, attrId) in CycleAttributes.Index()) ShowBuff(block.Need<Text>($"TextAttr{line}"), attrId, cycle.GetCycleBuffAttrValue(attrId));
    }

    public void CloseConstellationBuff() => HidePage(cyclePage);

    // --- A new tradition ---

    public void OpenTraditionResult()
    {
        ShowPage(traditionPage);
        closeTradition.Does(CloseTraditionResult);
        ShowEffectTradition();
    }

    void ShowEffectTradition()
    {
        if (traditionEffect != null) traditionEffect.Destroy();
        traditionEffect = Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", "fx_magiccircle").Copy(traditionPage);
        traditionEffect.MoveFirst();
        traditionEffect.Destroy(EffectSeconds);
    }

    public void CloseTraditionResult()
    {
        HidePage(traditionPage);
        UpdateMenuActivationByLevelEvent.Raise();
    }
}
