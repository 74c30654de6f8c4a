namespace Zererizoz.LocalRealm;

/// <summary>What a hero enters and clears.</summary>
public enum Venture
{
    StoryDungeon, ExpDungeon, GoldDungeon, SkyDungeon, CursedDock, FallenCity, SecretChamber, GuildDungeon,
    Training, Tomb, TradeShip, BossAnnihilation, Mine, Tower, FieldOfHonor, Arena, Tournament, TeamBattlefield, GuildBattlefield,
}

/// <summary>What a hero uses outside of fights, by the number of its menu.</summary>
public enum Facility
{
    Friends = MenuNo.Friends, Exchange = MenuNo.Exchange, Market = MenuNo.Market, Inheritance = MenuNo.Inheritance, Marbles = MenuNo.Crafting,
    Arena = MenuNo.Arena, Element = MenuNo.Elements, Book = MenuNo.MonsterBook, Beads = MenuNo.Beads,
    Runes = MenuNo.Runes, Essences = MenuNo.EssenceExchange,
    Collections = MenuNo.Collections, Tournament = MenuNo.Tournament,
}

static class Ventures
{
    /// <summary>The name under which a day's plays are counted, for the mode and for the assignments.</summary>
    public static string Plays(this Venture venture) => $"{venture}Plays";

    public static Words Name(this Venture venture) => venture switch
    {
        Venture.StoryDungeon => ("Story Dungeon", "스토리 던전"),
        Venture.ExpDungeon => ("Trial of Growth", "성장의 시험장"),
        Venture.GoldDungeon => ("Gold Vault", "황금 금고"),
        Venture.SkyDungeon => ("Sky Dungeon", "천공 던전"),
        Venture.CursedDock => ("Cursed Dock", "저주받은 부두"),
        Venture.FallenCity => ("Fallen City", "몰락한 도시"),
        Venture.SecretChamber => ("Secret Chamber", "비밀의 방"),
        Venture.GuildDungeon => ("Guild Dungeon", "길드 던전"),
        Venture.Training => ("Coral Island", "산호섬"),
        Venture.Tomb => ("Darar's Tomb", "다라르의 무덤"),
        Venture.TradeShip => ("Trade Ship", "무역선"),
        Venture.BossAnnihilation => ("Boss Annihilation", "우두머리 토벌"),
        Venture.Mine => ("Redevev Mine", "레데베브 광산"),
        Venture.Tower => ("Abyss Tower", "심연의 탑"),
        Venture.FieldOfHonor => ("Field of Honor", "명예의 전장"),
        Venture.Arena => ("Arena", "투기장"),
        Venture.Tournament => ("Tournament", "토너먼트"),
        Venture.TeamBattlefield => ("Team Battlefield", "팀 전장"),
        Venture.GuildBattlefield => ("Guild Battlefield", "길드 전장"),
        _ => throw new ArgumentOutOfRangeException(nameof(venture)),
    };
}

/// <summary>
/// Something that a hero did. A feature reports it by <see cref="Hero.Did"/>; activities, missions, achievements and events hear
/// of it in <see cref="Feature.OnDeed"/>. Neither side knows the other.
/// </summary>
public abstract record Deed
{
    /// <summary>How often, or how much.</summary>
    public long Count { get; init; } = 1;

    /// <summary>He is in play for the first time today: he has entered, or midnight has come.</summary>
    public sealed record Came : Deed;

    /// <summary>The count is of full minutes in play.</summary>
    public sealed record Played : Deed;

    public sealed record Slew(int MonsterId, bool IsBoss) : Deed;

    /// <summary>Reported by every payment.</summary>
    /// <param name="Tradeable">the part of the count that wasn't bound.</param>
    /// <param name="IsTrade">It has gone to another hero, and may come back.</param>
    public sealed record Spent(Currency Currency, long Tradeable, bool IsTrade = false) : Deed;

    public sealed record Earned(Currency Currency) : Deed;

    /// <summary>A purchase in the device's store. The count is of its diamonds without bonuses, so it may be 0.</summary>
    public sealed record Charged : Deed;

    public sealed record EarnedVipPoints : Deed;

    /// <summary>The count is of draws that diamonds have paid for.</summary>
    public sealed record Drew(int CategoryId) : Deed;

    public sealed record Entered(Venture Venture) : Deed;

    /// <summary>A venture was cleared, swept or won.</summary>
    /// <param name="Id">of the dungeon or floor, where there are several.</param>
    public sealed record Cleared(Venture Venture, int Id = 0, int Difficulty = 0) : Deed;

    /// <summary>His part in a run is over, in whatever way.</summary>
    public sealed record Ended(Venture Venture, Outcome Outcome) : Deed;

    /// <summary>Luck may have been against him. Of a battle he has asked how it stands.</summary>
    public sealed record Used(Facility Facility) : Deed;

    public sealed record Enchanted(PDAccountHeroGearEx Gear, bool HasSucceeded) : Deed;

    public sealed record Composed(PDAccountHeroGearEx Gear, bool HasSucceeded) : Deed;

    /// <summary>He has tried to light a star of a constellation.</summary>
    public sealed record LitStar : Deed;

    /// <summary>A member of his party has slain a monster beside him.</summary>
    public sealed record Assisted(int MonsterId) : Deed;

    /// <summary>He has looked at the list of guilds, or at his invitations.</summary>
    public sealed record SoughtGuild : Deed;

    /// <summary>The count is of donations to his guild.</summary>
    public sealed record Donated : Deed;

    /// <summary>He has whispered to a resident.</summary>
    public sealed record Whispered(int HeroId) : Deed;

    /// <summary>The count is of rounds that he has handed in.</summary>
    public sealed record Hunted(bool IsSuppression) : Deed;
}
