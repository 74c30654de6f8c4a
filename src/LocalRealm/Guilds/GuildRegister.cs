namespace Zererizoz.LocalRealm;

/// <summary>All guilds of the realm.</summary>
[Saved("GuildRegister")]
sealed class GuildRegister
{
    public List<GuildRecord> Guilds { get; init; } = [];

    /// <summary>Whether the residents have founded their guilds.</summary>
    public bool IsSettled { get; set; }

    public long LastSiegeId { get; set; }

    /// <returns>null if there is no such guild.</returns>
    public GuildRecord Find(Guid? id) => Guilds.Find(guild => guild.Id == id);

    /// <returns>null if no guild has that name, in whatever case.</returns>
    public GuildRecord Named(string name) => Guilds.Find(guild => guild.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}

/// <summary>A guild as it is kept. Heroes are named by their ids.</summary>
sealed class GuildRecord
{
    public Guid Id { get; init; }
    public string Name { get; init; }
    public string Notice { get; set; } = "";
    public bool TakesEverybody { get; set; }
    public long Gold { get; set; }
    public int Water { get; set; }

    /// <summary>Null unless the master has begun to disband it.</summary>
    public Deadline DisbandsAt { get; set; }

    /// <summary>The members with their grades.</summary>
    public Dictionary<int, int> Grades { get; init; } = [];

    public List<int> Applicants { get; init; } = [];
    public List<int> Invited { get; init; } = [];

    /// <summary>The levels of the buffs that have been raised above 1, by their ids.</summary>
    public Dictionary<int, int> BuffLevels { get; init; } = [];

    /// <summary>The newest line first.</summary>
    public List<PDGuildActiveLog> Journal { get; init; } = [];

    /// <summary>Null until somebody has asked for the guild's boss.</summary>
    public Siege Siege { get; set; }

    public int MasterId => Grades.FirstOrDefault(seat => seat.Value == GuildGrade.Master).Key;
    public int Level => LevelOf(Guilds.Hall);

    public int LevelOf(int buffId) => BuffLevels.GetValueOrDefault(buffId, 1);
}

/// <summary>A guild's fight against one boss in one week.</summary>
sealed class Siege
{
    public long Id { get; init; }
    public DateTime Monday { get; init; }

    /// <summary>0 when the week's last boss has fallen.</summary>
    public int DungeonId { get; init; }

    /// <summary>What the boss has lost to each hero.</summary>
    public Dictionary<int, int> Damage { get; init; } = [];

    public int Lost => Damage.Values.Sum();

    public void Add(int heroId, int damage) => Damage[heroId] = Damage.GetValueOrDefault(heroId) + damage;
}

sealed record TakenBuff(int Level, Deadline EndsAt);

/// <summary>What is kept of a hero's life in guilds, whichever he is in.</summary>
[Saved("GuildLife")]
sealed class GuildLife
{
    public Deadline MayJoinAt { get; set; }
    public DateTime LastSeen { get; set; }

    /// <summary>A setting of his, which the realm only keeps: it makes nobody a member unasked.</summary>
    public bool RefusesAutoJoin { get; set; }

    /// <summary>The guild buffs that work on him, by their ids.</summary>
    public Dictionary<int, TakenBuff> Buffs { get; init; } = [];
}

/// <summary>The kinds of a journal's lines.</summary>
enum GuildNews { Joined = 1, Left, Donated, Graded, Fought, Disbanding, Reprieved }
