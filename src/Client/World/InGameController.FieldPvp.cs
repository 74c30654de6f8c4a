/*
 * Decides which heroes are hostile and writes the verdict into the Tag and Layer of their objects.
 * PvpMode reduces the player's chosen mode to what the place allows, IsFriendly turns that mode
 * into a verdict on one hero, and Mark stores it. MarkAgain goes through this chain for a hero who
 * got up, after checking for places where the mode does not count. Character and Config are read
 * anew at each call, so a changed mode or enemy list reaches a hero's tag only when he is marked
 * again.
 */
namespace Zererizoz.Client;

// Who may attack whom, and who has won.
public partial class InGameController
{
    /// <summary>
    /// These are the values of PvpMode that IsFriendly tells apart; 0 is handled there on its own.
    /// </summary>
    const int Everybody = 1, Enemies = 2, Strangers = 3, Killers = 4;

    /// <summary>The player's PvP mode as far as this place allows it. In mode 0 nobody is hostile.</summary>
    static int PvpMode => Character.InDungeonInfo.Location switch
    {
        PlayerLocation.ActualTraining when Config.ActualTraining.PkEnabled => Character.PvpModeId,
        PlayerLocation.RedevevMine when Config.RedevevMine.PkEnabled => Character.PvpModeId,
        PlayerLocation.TradeShip when Config.TradeShip.PkEnabled => Character.PvpModeId,
        PlayerLocation.Region when Config.ContinentList.Find(Character.ContinentId) is not { PkEnabled: false } => Character.PvpModeId,
        _ => 0,
    };

    /// <summary>
    /// In mode 4 a hero at chaotic step 3 is hostile, while one at step 2 or without a step is
    /// friendly. An unlisted mode makes everybody hostile, unlike 0. In a region, a continent that
    /// is not found in the list leaves the player's mode in force, as only a found one with
    /// PkEnabled false lowers it to 0.
    /// </summary>
    static bool IsFriendly(AccountHero other) => PvpMode switch
    {
        0 => true,
        Everybody => false,
        Enemies => !Character.EnemyIdList.Contains(other.AccountHeroId),
        Strangers => IsCompanion(other.AccountHeroId),
        Killers => other.ChaoticStep is not { ChaoticStepId: > 2 },
        _ => false,
    };

    /// <summary>
    /// Membership in either the party or the guild is enough. A missing party, guild or list gives
    /// null, which "== true" turns into false, so a player with neither has no companions.
    /// </summary>
    static bool IsCompanion(int id) =>
        Character.MyParty?.PartyMemberList?.Exists(member => member.AccountHeroId == id) == true
        || Character.Guild?.GuildMemberList?.Exists(member => member.AccountHeroId == id) == true;

    /// <summary>Hostile heroes are found and hit like monsters.</summary>
    static void Mark(SceneObject hero, bool isFriendly) => (hero.Tag, hero.Layer) = isFriendly ? ("Player", Layers.User) : ("Mob", Layers.Mob);

    /// <summary>Whoever got up is what he was before. In the mine and in the arenas everybody fights everybody.</summary>
    internal void MarkAgain(CPlayerObject hero)
    {
        // The mine counts only while PkEnabled is set. Otherwise the verdict is left to
        // IsFriendly.
        bool isMine = Location == PlayerLocation.RedevevMine && Config.RedevevMine.PkEnabled;
        // PvpMode has no case for these places and gives 0, so without this flag IsFriendly would
        // call everybody in them friendly.
        bool isArena = Character.InDungeonInfo.Location is PlayerLocation.Arena or PlayerLocation.TeamBattleField or PlayerLocation.GuildBattleField
            or PlayerLocation.TournamentArenaTrial or PlayerLocation.TournamentArenaFinal;
        // The player's own object changes its tag but not its layer, and stays "Player" in the
        // arenas. For others, the mine or an arena settles the matter first, and then
        // AccountHeroData is not read at all.
        if (hero.m_bPlayer) hero.Object.Tag = isMine ? "Mob" : "Player";
        else Mark(hero.Object, !isMine && !isArena && IsFriendly(hero.AccountHeroData));
    }

    public void SetFieldPvpMode(int nPvpMode) => NotBuilt();
    public void ChangePvpEnemy(int nAccountId, bool bIsEnemy) => NotBuilt();
    public void ReceivePKPointChange(SEBPKPointChangeEventBody body) => NotBuilt();
    public void ReceiveEnemyAdd(SEBEnemyAddEventBody body) => NotBuilt();

    // --- Winners ---

    public void DisplayWinner(string sDescription, string sArgs) => NotBuilt();
    public void ReceiveArenaWinnerChangeEvent(SEBArenaWinnerChangeEventBody body) => NotBuilt();
    public void ReceiveGuildBattlefieldWinnerChangeEvent(SEBGuildBattlefieldWinnerChangeEventBody body) => NotBuilt();
    public void ReceiveTournamentArenaWinnerChangeEvent(SEBTournamentArenaWinnerChangeEventBody body) => NotBuilt();
    public void ReceiveBossAnnihilationFinishedEvent(SEBBossAnnihilationFinishedEventBody body) => NotBuilt();

    // --- Party members, and the buffs of the town ---

    public void ReceivePartyMemberPlaceEnterEvent(SEBPartyMemberPlaceEnterEventBody body) => NotBuilt();
    public void ReceivePartyMemberPlaceExitEvent(SEBPartyMemberPlaceExitEventBody body) => NotBuilt();
    public void ReceivePartyMemberPositionChangedEvent(SEBPartyMemberPositionChangedEventBody body) => NotBuilt();
    public void SendNpcBuffReceive() => NotBuilt();
    public void ReceiveNpcBuffReceive(NpcBuffreceiveResponseBody body) => NotBuilt();
}

// --- Messages ---

sealed class EnemyAddEventHandler(InGameController scene) : ServerEventHandler<SEBEnemyAddEventBody>(scene.ReceiveEnemyAdd);

/// <summary>
/// Built on ReplyHandler because the body is a response to a request; EnemyAddEventHandler takes a
/// server event instead.
/// </summary>
sealed class NpcBuffReceiveHandler(InGameController scene) : ReplyHandler<NpcBuffreceiveResponseBody>(scene.ReceiveNpcBuffReceive);
