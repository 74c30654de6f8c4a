using static Zererizoz.Protocol.PvpModeNo;

namespace Zererizoz.Client;

// Who may attack whom in the field.
public partial class InGameController
{
    /// <summary>Whether the hero plays where heroes may fight as their modes say. Elsewhere nobody is hostile.</summary>
    static bool AllowsPvp => Whereabouts.ByServer == PlayerLocation.Region
        ? Config.ContinentList.Find(Hero.ContinentId) is not { PkEnabled: false }
        : Config.ModeAt(Whereabouts.ByServer) is { PkEnabled: true };

    static bool IsFriendly(AccountHero other) => IsFriendly(other, AllowsPvp ? Hero.PvpModeId : Nobody);

    static bool IsFriendly(AccountHero other, int mode) => mode switch
    {
        Nobody => true,
        Everybody => false,
        Enemies => !Hero.EnemyIdList.Contains(other.AccountHeroId),
        Strangers => IsCompanion(other.AccountHeroId),
        Killers => other.ChaoticStep is not { ChaoticStepId: > 2 },
        _ => false,
    };

    static bool IsCompanion(int id) =>
        Hero.MyParty is { InstanceId: > 0 } party && party.GetPartyMember(id) != null
        || Hero.Guild is { } guild && (guild.GetMember(id) != null || Inst.FindHeroData(id)?.GuildId == guild.GuildId);

    /// <summary>Hostile heroes are found and hit like monsters.</summary>
    protected static void Mark(SceneObject hero, bool isFriendly) => (hero.Tag, hero.Layer) = isFriendly ? ("Player", Layers.User) : ("Mob", Layers.Mob);

    /// <summary>Whether a battle between heroes has made another one a foe.</summary>
    protected virtual bool IsRival(int heroId) => false;

    /// <returns>null unless the scene shows a hero's name in a colour of its own.</returns>
    public virtual string NameOnPlate(int heroId) => null;

    /// <summary>A battle begins. Heroes whose objects come later are marked then.</summary>
    protected void MarkRivals()
    {
        foreach (var (id, hero) in HeroManager)
            if (id != PlayerId && IsUp(hero)) Mark(hero.Object, !IsRival(id));
    }

    /// <summary>Everybody fights everybody, whatever his mode says.</summary>
    protected virtual bool IsLawless => false;

    /// <summary>Whoever got up is what he was before.</summary>
    internal void MarkAgain(CPlayerObject hero)
    {
        if (hero.IsOwn) hero.Object.Tag = IsLawless ? "Mob" : "Player";
        else Mark(hero.Object, !IsLawless && !IsRival(hero.Id) && IsFriendly(hero.Record));
    }

    /// <summary>Marks all other heroes anew. The dead stay as they are until they get up.</summary>
    public void SetFieldPvpMode(int pvpMode)
    {
        var place = Whereabouts.ByServer;
        if (Config.ModeAt(place) is { IsBattle: true } || place == PlayerLocation.Region && !AllowsPvp) return;
        int mode = AllowsPvp ? pvpMode : Nobody;
        if (mode is < Nobody or > Killers) return;
        foreach (var (id, hero) in HeroManager)
            if (id != PlayerId && IsUp(hero)) Mark(hero.Object, IsFriendly(hero.Record, mode));
    }

    /// <summary>One hero has joined the party or the guild, or has left.</summary>
    public void ChangePvpEnemy(int accountHeroId, bool isEnemy)
    {
        var hero = FindHero(accountHeroId);
        if (IsUp(hero)) Mark(hero.Object, !isEnemy);
    }

    /// <summary>A hero has joined the party or a guild, or has left it. Only one mode asks for that, and only where it holds.</summary>
    public void MarkCompanion(int id)
    {
        if (Hero.PvpModeId == Strangers && AllowsPvp && id != PlayerId) ChangePvpEnemy(id, !IsCompanion(id));
    }

    /// <summary>The player's own hero has joined a guild or has left it.</summary>
    public void MarkCompanions()
    {
        foreach (int id in HeroManager.Keys) MarkCompanion(id);
    }

    static bool IsUp(CPlayerObject hero) => hero != null && hero.Object.Tag != "Dead";

    // --- What killing leaves behind ---

    public void ReceivePKPointChange(SEBPKPointChangeEventBody body)
    {
        FindHeroData(body.accountHeroId)?.UpdatePkPoint(body.pkPoint);
        if (body.accountHeroId == Hero.CharacterAccountId)
        {
            Ui.SaveCurrentBattlePower();
            Hero.PkPoint = body.pkPoint;
            Ui.DisplayBattlePower();
            Ui.HeroCorner.SetBattlePower();
        }
        RedrawPlate(body.accountHeroId);
    }

    public void ReceiveEnemyAdd(SEBEnemyAddEventBody body)
    {
        var enemies = Hero.EnemyIdList;
        if (!enemies.Contains(body.addedEnemyId)) enemies.Add(body.addedEnemyId);
        if (body.removedEnemyId > 0) enemies.Remove(body.removedEnemyId);
    }

    /// <summary>The own plate shows more than the scene knows of the hero.</summary>
    protected void RedrawPlate(int id)
    {
        var hero = FindHero(id);
        if (id == PlayerId) Ui.Overheads.UpdatePlayerHUD();
        else if (hero != null) hero.UpdateHud();
    }
}

// --- Messages ---

sealed class EnemyAddEventHandler(InGameController scene) : ServerEventHandler<SEBEnemyAddEventBody>(scene.ReceiveEnemyAdd);
