namespace Zererizoz.Client;

/// <summary>The dungeons of the guilds, as one play mode.</summary>
public sealed class GuildDungeons() : PlayMode(PlayerLocation.GuildDungeon)
{
    public override string Name => Say("A27_TXT_176");
    public override int PartyLocationId => LocationNo.GuildDungeon;
    public override QuestWay QuestWay => QuestWay.GuildDungeon;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<GuildDungeonUIControl>();

    public override void GoBack(RunCall call)
    {
        Hero.GuildDungeonId = call.RunId;
        Requests.SendGuildDungeonEnter(call.DungeonId);
    }
}

/// <summary>A boss that a guild wears down over the week.</summary>
public partial class GuildDungeon(WPDGuildDungeon row) : IRecord
{
    public int DungeonId { get; } = row.dungeonId;
    public string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public int SpawnMonsterId { get; } = row.spawnMonsterId; // the boss
    public int LocationId { get; } = row.locationId;
    public List<AvailableReward> GuildDungeonAvailableRewardList { get; } = [];
    int IRecord.Id => DungeonId;
}
