namespace Zererizoz.Client;

/// <summary>A hero's trophies of one kind. Those of achievements and those of fame follow the same rules, each with records of its own.</summary>
public abstract class TrophySeries
{
    public abstract Table<Trophy> Trophies { get; }

    /// <summary>How far the hero is with each trophy that is open to him, in their order.</summary>
    public abstract List<ActivateTrophy> Begun { get; }

    /// <summary>-1 before the first is complete.</summary>
    public abstract int CompleteId { get; set; }

    public abstract int EnchantCount { get; }
    public abstract int FreeEnchantCount { get; }
    protected abstract int DiaStep { get; }
    protected abstract int TitleId { get; }
    protected abstract IEnumerable<TrophyBuff> Buffs { get; }

    public abstract Sprite Picture(Trophy trophy);

    public bool HasFreeEnchant => EnchantCount < FreeEnchantCount;
    public int Fee => Math.Max(EnchantCount - FreeEnchantCount + 1, 0) * DiaStep;

    /// <summary>The hero has the title for the first trophy.</summary>
    public bool IsOpen => TitleId >= Trophies.Find(1)?.RequiredTitleId;

    public Trophy UnderWay => Trophies.Find(Begun.LastOrDefault()?.TrophyId ?? 1);

    public bool CanEnchantForFree => HasFreeEnchant && TitleId >= UnderWay?.RequiredTitleId && CompleteId < UnderWay.TrophyId;

    public bool IsUnlocked(Trophy trophy) => Begun.Count == 0 ? trophy.TrophyId == 1 && IsOpen : trophy.TrophyId <= Begun.Count;

    public ActivateTrophy PlaceIn(Trophy trophy) => Begun.Find(static place => place.TrophyId, trophy.TrophyId) ?? new(trophy.TrophyId, 1, 0);

    /// <returns>null if the trophy is full.</returns>
    public TrophySwitchEntry NextEntry(Trophy trophy)
    {
        var place = PlaceIn(trophy);
        return trophy.GetEntry(place.SwitchId, place.EntryId + 1) ?? trophy.GetEntry(place.SwitchId + 1, 1);
    }

    /// <summary>What a trophy adds once it is complete.</summary>
    public IEnumerable<TrophyBuff> AdditionalBuffs(int trophyId) => Buffs.Where(buff => buff.TrophyId == trophyId);

    /// <summary>The hero has reached an entry.</summary>
    public void Advance(int trophyId, int switchId, int entryId)
    {
        if (Begun.Find(static place => place.TrophyId, trophyId) is { } reached) (reached.SwitchId, reached.EntryId) = (switchId, entryId);
        else Begun.Add(new(trophyId, switchId, entryId));
        Reckon();
    }

    /// <summary>Marks all that the hero has reached, and nothing else. After a whole trophy the next one begins, if he has the title for it.</summary>
    public void Reckon()
    {
        foreach (var trophy in Trophies)
        {
            var place = PlaceIn(trophy);
            foreach (var part in trophy.TrophySwitchList)
            {
                foreach (var entry in part.SwitchEntryList)
                    entry.IsActivate = part.SwitchId < place.SwitchId || (part.SwitchId == place.SwitchId && entry.EntryId <= place.EntryId);
                part.IsActive = part.SwitchEntryList.TrueForAll(entry => entry.IsActivate);
            }
            if (trophy.LastEntry is { IsActivate: true }) CompleteId = trophy.TrophyId;
        }
        if (Begun.Count > 0 && Begun[^1].TrophyId == CompleteId && TitleId >= Trophies.Find(CompleteId + 1)?.RequiredTitleId)
            Begun.Add(new(CompleteId + 1, 1, 0));
    }
}

public sealed class AchieveTrophies(Character hero) : TrophySeries
{
    public override Table<Trophy> Trophies => Config.AchieveTrophyList;
    public override List<ActivateTrophy> Begun => hero.ActivateAchieveTrophy;
    public override int CompleteId { get => hero.CompleteAchieveTrophyId; set => hero.CompleteAchieveTrophyId = value; }
    public override int EnchantCount => hero.TotalEnchantCountAchieveTrophy;
    public override int FreeEnchantCount => Config.GameConfig.AchieveTrophyFreeEnchantCount;
    protected override int DiaStep => Config.GameConfig.AchieveTrophyEnchantDia;
    protected override int TitleId => hero.AchieveId;
    protected override IEnumerable<TrophyBuff> Buffs => Config.AchieveTrophyBuffList;

    public override Sprite Picture(Trophy trophy) => Config.LoadBundleAsset<Sprite>("gui_achievement", $"btn_achtrophy_{trophy.TrophyId - 1:00}");
}

public sealed class FameTrophies(Character hero) : TrophySeries
{
    public override Table<Trophy> Trophies => Config.FameTrophyList;
    public override List<ActivateTrophy> Begun => hero.ActivateFameTrophy;
    public override int CompleteId { get => hero.CompleteFameTrophyId; set => hero.CompleteFameTrophyId = value; }
    public override int EnchantCount => hero.TotalEnchantCountFameTrophy;
    public override int FreeEnchantCount => Config.GameConfig.FameTrophyFreeEnchantCount;
    protected override int DiaStep => Config.GameConfig.FameTrophyEnchantDia;
    protected override int TitleId => hero.FameId;
    protected override IEnumerable<TrophyBuff> Buffs => Config.FameTrophyBuffList;

    public override Sprite Picture(Trophy trophy) => Config.LoadBundleAsset<Sprite>("gui_honor", $"btn_honortrophy_{trophy.TrophyId - 1:00}");

    static int SymbolType => Config.ItemList.Find(Config.GameConfig.FameTrophyEnchantItemId)?.ItemType ?? 0;

    public static int SymbolsADay => Config.ItemTypeList.Find(SymbolType)?.DailyUseMaxCount ?? 0;

    public int Symbols => hero.GetItemCount(Config.GameConfig.FameTrophyEnchantItemId);

    /// <summary>Those that the day's limit still allows.</summary>
    public int UsableSymbols => Math.Min(Symbols, Config.GetItemTypeRemainCount(SymbolType));

    /// <summary>They make up what is short, and have no limit.</summary>
    public int Replacements => hero.GetItemCount(Config.GameConfig.FameTrophyEnchantReplacementItemId);

    /// <summary>Whether he has enough of both for the next step.</summary>
    public bool CheckHonorSymbolcount() => UnderWay != null && UsableSymbols + Replacements >= NextEntry(UnderWay)?.Cost;
}
