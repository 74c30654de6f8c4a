using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The monsters of the regions. Each kind stands about its home.</summary>
sealed class Herds : Feature
{
    const int Heads = 9;
    const float Spread = 16;

    long lastInstanceId;

    public override void Open()
    {
        var kinds = Realm.Data.Tables.monsters.ToDictionary(row => row.monsterId);
        foreach (var place in Realm.World.Continents)
            for (int kind = 1; kind <= Monsters.KindsPerRegion; kind++)
                if (kinds.TryGetValue(Monsters.KindOf(place.ContinentId, kind), out var row))
                    for (int head = 0; head < Heads; head++) place.Enter(Make(row, Beside(Monsters.HomeOf(place.ContinentId, kind), head)));
    }

    /// <summary>Spread like seeds in a sunflower: nowhere two in one place, nowhere a row.</summary>
    static PDVector3 Beside(PDVector3 home, int head)
    {
        const float goldenAngle = 2.4f;
        float away = Spread * MathF.Sqrt((head + 0.5f) / Heads), turn = head * goldenAngle;
        return new(home.x + away * MathF.Sin(turn), home.y, home.z + away * MathF.Cos(turn));
    }

    Creature Make(WPDMonster row, PDVector3 position)
    {
        var record = Blank.Of<PDContinentMonsterInstance>();
        (record.instanceId, record.monsterId, record.monsterCharacterId) = (++lastInstanceId, row.monsterId, row.monsterCharacterId);
        (record.nameKey, record.level, record.scale, record.skillId) = (row.nameKey, row.level, (float)row.scale, row.monsterSkillId);
        (record.hp, record.maxHP, record.hpRecovery) = (row.maxHp, row.maxHp, row.hpRecovery);
        (record.attackSpeed, record.moveSpeed) = ((float)row.attackSpeed, (float)row.moveSpeed);
        (record.attackRange, record.hitRange, record.visibilityDistance) = ((float)row.attackRange, (float)row.hitRange, (float)row.visibilityDistance);
        record.position = record.spawnedPosition = position;
        record.rotationY = record.spawnedRotationY = lastInstanceId * 137 % 360;
        return new(record);
    }
}
