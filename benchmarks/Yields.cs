using Zererizoz.LocalRealm;
using Zererizoz.Protocol;

namespace Zererizoz.Benchmarks;

/// <summary>
/// What each attribute is worth: how many more foes a hero fells on one life if a tenth of his battle power is added to that attribute. He wears
/// the usual gear of his level; his foes are the common monsters of that level, and heroes like himself.
/// </summary>
static class Yields
{
    static readonly (int From, int To)[] bands = [(10, 50), (51, 100), (101, 250), (251, 499)];

    public static void Run()
    {
        var data = new GameData(DateTimeOffset.UtcNow, []);
        WPDMonster[] monsters = [.. data.Tables.monsters.Where(monster => monster.monsterId < 1_100 && Monsters.WeightOf(monster).Life < 4)];
        Console.WriteLine($"{"level",-20}{string.Concat(bands.Select(band => $"{$"{band.From}-{band.To}",10}"))}{"duel at 80",12}");
        foreach (var attr in data.Tables.attrs.Where(attr => attr.weightingFactor > 0))
        {
            Console.Write($"{data.Texts.All[attr.nameKey].English,-20}");
            foreach (var (from, to) in bands)
                Console.Write($"{(from monster in monsters where monster.level >= @from && monster.level <= to
                                 from classId in Classes.Basic
                                 select Gain(monster.level, classId, attr, Monsters.ValuesOf(monster), blows: 2, answers: 0.5)).Average(),10:P0}");
            Console.WriteLine($"{(from classId in Classes.Basic
                                  from rival in Classes.Basic
                                  select Gain(80, classId, attr, Usual(rival, 80), blows: 1, answers: 1)).Average(),12:P0}");
        }

        float[] Usual(int classId, int level) => HeroValues.Totals(data, Townsfolk.Usual(data, classId, level));

        double Gain(int level, int classId, WPDAttr attr, float[] foe, double blows, double answers)
        {
            float[] usual = Usual(classId, level), better = [.. usual];
            better[attr.attrId] += HeroValues.BattlePower(data, usual) * 0.1f / (attr.weightingFactor / HeroValues.Amplifier);
            return Strength(better) / Strength(usual) - 1;

            double Strength(float[] hero)
            {
                Impact blow = new(hero, foe), answer = new(foe, hero);
                double dealt = blows * blow.MeanDamage + answers * answer.Reflected(answer.MeanDamage);
                double lost = answers * answer.MeanDamage + blows * (blow.Reflected(blow.MeanDamage) - blow.Absorbed(blow.MeanDamage));
                return dealt * hero[AttributeId.MaxHp] / lost;
            }
        }
    }
}
