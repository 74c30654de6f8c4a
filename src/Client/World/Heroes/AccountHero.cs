using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// A hero who is in the scene, whether or not he is shown: his own server's record, and what play has changed since.
/// The changes are written back into the record.
/// </summary>
public sealed class AccountHero
{
    PDAccountHero record;

    public AccountHero(PDAccountHero accountHero)
    {
        Update(accountHero);
        ChaoticStep = Config.GetChaoticStep(accountHero.pkPoint);
    }

    // --- Who it is ---

    public int AccountHeroId { get; private set; }
    public string Name { get; private set; }
    public int HeroId { get; private set; } // the class
    public int FaceId { get; private set; }
    public int Level { get; set; }
    public int Tradition { get; private set; }
    public int TotalLevel => Levels.Total(Level, Tradition);
    public bool IsGM { get; private set; }
    public string GuildId { get; set; } // empty without a guild
    public string GuildName { get; set; }
    public int AchieveId { get; private set; }
    public string AchieveTitle { get; private set; }
    public int FameId { get; private set; }
    public string FameTitle { get; private set; }
    public ChaoticStep ChaoticStep { get; set; }

    /// <summary>In the colour that shows how many others the hero has killed.</summary>
    public string ColoredName => ChaoticStep is { } step ? $"<color={step.ColorCode}>{Name}</color>" : Name;

    // --- How he is ---

    public int Hp { get; set; }
    public int HpBar { get; set; } // as bars show it: see MoveBar
    public int MaxHp { get; set; }
    public int Mp { get; set; }
    public int MaxMp { get; set; }
    public float AttackSpeed { get; set; }
    public float MoveSpeed { get; set; }
    public float TotalMoveSpeed => MoveSpeed;

    /// <summary>What the hero's class and level give without gear.</summary>
    public float StanMoveSpeed =>
        Config.CharacterLevelList.Find(static row => (row.CharacterId, row.Trandition, row.Level), (HeroId, Tradition, Level))?.MoveSpeed ?? MoveSpeed;

    /// <summary>What skills have left on him, as long as it lasts.</summary>
    public PDAbnormalStateEffect[] States => record.abnormalStateEffects ?? [];

    public void TakeState(PDHitResult hit)
    {
        if (hit.skillId == 0 || hit.abnormalStateId == 0) return;
        foreach (long replaced in hit.removedAbnormalStateEffects ?? []) EndState(replaced);
        record.abnormalStateEffects =
        [
            .. States, new()
            {
                instanceId = hit.abnormalStateInstanceId, abnormalStateId = hit.abnormalStateId, skillId = hit.skillId, skillLevel = hit.skillLevel,
            },
        ];
    }

    public void EndState(long instanceId) => record.abnormalStateEffects = Array.FindAll(States, state => state.instanceId != instanceId);

    // --- How he looks ---

    public PDAccountHeroGear[] EquippedGears { get; set; }
    public int CostumeId { get; set; } // 0 for none
    public bool CostumeVisible { get; set; }
    public int MountTier { get; set; } // 0 for none
    public int ParticipatePetId { get; set; } // 0 for none

    /// <returns>none for a slot in which he has worn nothing yet.</returns>
    public PDAccountHeroGear GearIn(int slotId) => Array.Find(EquippedGears, gear => gear.equippedGearSlotId == slotId);

    public void PutOn(int slotId, int gearId, int enchantLevel)
    {
        if (GearIn(slotId) is not { } worn) EquippedGears = record.equippedGears = [.. EquippedGears, worn = new() { equippedGearSlotId = slotId }];
        (worn.gearId, worn.enchantLevel) = (gearId, enchantLevel);
    }

    // --- Where he is ---

    public Vector3 Position { get; set; }
    public float RotationY { get; set; }
    public bool IsRiding { get; private set; }
    public bool IsFlying { get; private set; }
    public int TakingOffAndLanding { get; set; }

    // --- The server's record ---

    /// <returns>the record itself, no copy.</returns>
    public PDAccountHero ToPDAccountHero() => record;

    /// <summary>Takes over a new record. The colour of the name changes only with <see cref="UpdatePkPoint"/>.</summary>
    public void Update(PDAccountHero accountHero)
    {
        record = accountHero;
        AccountHeroId = accountHero.accountHeroId;
        AchieveId = accountHero.achieveId;
        AchieveTitle = TextOf(accountHero.achieveTitleKey);
        AttackSpeed = accountHero.attackSpeed;
        EquippedGears = accountHero.equippedGears;
        FaceId = accountHero.faceId;
        FameId = accountHero.fameId;
        FameTitle = TextOf(accountHero.fameTitleKey);
        HeroId = accountHero.heroId;
        Level = accountHero.level;
        MoveSpeed = accountHero.moveSpeed;
        Name = accountHero.name;
        Position = accountHero.position;
        RotationY = accountHero.rotationY;
        Tradition = accountHero.tradition;
        Hp = HpBar = accountHero.hp;
        MaxHp = accountHero.realMaxHP;
        Mp = accountHero.mp;
        MaxMp = accountHero.realMaxMP;
        ParticipatePetId = accountHero.participatePetId;
        IsRiding = accountHero.isRiding;
        IsFlying = accountHero.isFlying;
        TakingOffAndLanding = accountHero.takingOffAndLanding;
        GuildId = accountHero.guildId?.ToString() ?? "";
        GuildName = accountHero.guildName;
        IsGM = accountHero.isGM;
        CostumeId = accountHero.costumeId;
        CostumeVisible = accountHero.costumeVisible;
        MountTier = accountHero.mountTier;
    }

    static string TextOf(string key) => string.IsNullOrEmpty(key) ? "" : Config.Dic[key];

    public void UpdateAchieve(int achieveId)
    {
        AchieveId = record.achieveId = achieveId;
        AchieveTitle = Config.AchieveList.Find(static achieve => (achieve.AchieveId, achieve.CharacterId), (achieveId, HeroId))?.Title ?? "";
    }

    public void UpdateFame(int fameId)
    {
        FameId = record.fameId = fameId;
        FameTitle = Config.FameList.Find(fameId)?.Title ?? "";
    }

    public void UpdatePkPoint(int pkPoint)
    {
        record.pkPoint = pkPoint;
        ChaoticStep = Config.GetChaoticStep(pkPoint);
    }

    public void UpdateTradition(int traditionId, int level)
    {
        Tradition = record.tradition = traditionId;
        UpdateLevel(level);
    }

    public void UpdateClass(int heroId) => HeroId = record.heroId = heroId;
    public void UpdateLevel(int level) => Level = record.level = level;

    /// <summary>The server has told his HP. Death doesn't wait for the blow to be seen, and whoever has fallen sits on no pet any more.</summary>
    public void UpdateHeroHP(int hp)
    {
        Hp = record.hp = hp;
        if (hp > 0) return;
        HpBar = 0;
        UpdateRiding(false);
    }

    /// <summary>A blow is seen to land, or a healing to help. What the server has told already counts in any case.</summary>
    public void MoveBar(int change) => HpBar = Math.Max(HpBar + change, Hp);

    public void UpdateHeroMaxHP(int maxHp) => MaxHp = record.maxHP = maxHp;
    public void UpdateHeroFP(int fp) => record.fp = fp;
    public void UpdateFlying(bool isFlying) => IsFlying = record.isFlying = isFlying;
    public void UpdateRiding(bool isRiding) => IsRiding = record.isRiding = isRiding;
    public void UpdatePosition(Vector3 position) => record.position = Position = position;

    public void UpdatePosition(Vector3 position, float rotationY)
    {
        UpdatePosition(position);
        record.rotationY = RotationY = rotationY;
    }
}
