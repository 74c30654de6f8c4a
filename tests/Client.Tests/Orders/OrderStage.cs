using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A veteran in the Frostbell Heights, among people, monsters and a portal, and the player who tells him what to do. Here are the player's hands and
/// eyes: what he can press, and what he sees of his hero.
/// </summary>
sealed partial class OrderStage : IDisposable
{
    public const int Snow = 5, Shore = 4, Una = 51, Wick = 52, Wolf = 501, Lobster = 401;

    const string Talk = "PanelPopupNpcTalk/PopupBackground/ButtonNext";

    /// <summary>Between the bellkeeper, the portal and the wolves.</summary>
    static readonly PDVector3 home = Continents.At(Snow, 60, 12);

    readonly PlayedGame game;
    OtherPlayer rival;

    public OrderStage(int classId)
    {
        game = Veteran((realm, hero) =>
        {
            realm.Breed(kind => (kind.physicalOffense, kind.damageReflex) = (1, 0));
            (hero.ContinentId, hero.Position) = (Snow, home);
        }, classId);
        foreach (var guild in game.Realm.Register.Guilds) guild.Invited.Add(game.Saved.Id); // an invitation is no answer to an order
        FillPools("effect_common", $"effect_{classId}");
        Config.GameConfig.RemoteMarketAvailableLevel = int.MaxValue;
    }

    public PlayedGame Game => game;

    public static CPlayerObject Figure => PlayedGame.Player;
    public LocalRealm.Hero Saved => game.Saved;
    public Person Person => game.Realm.World.Find(game.Saved.Id);

    public void Dispose()
    {
        rival?.Dispose();
        game.Errors.Clear(); // they were reported with their pair
        game.Dispose();
    }

    /// <summary>The hero stands at home in full health, and nothing of before goes on.</summary>
    public void Begin(Action<LocalRealm.Hero> prepare)
    {
        game.App.Preferences.Set(PreferenceKeys.AutoReviveId, 0);
        PutAway();
        if (IsOn(PlayedDungeon.Auto)) Press(PlayedDungeon.Auto);
        Steer(0.2f);
        if (!Whereabouts.ByServer.IsField()) game.Reenter(); // in a mode, a quest that leads there would count as done
        game.Change(hero =>
        {
            var (story, self) = (hero.Of<StoryProgress>(), hero.Self);
            (story.QuestId, story.Count, story.ObjectiveCompleted) = (OrdersGiven.WolfHunt, 0, false);
            self.vipLevel = 0;
            game.Realm.Today(hero).Values.Clear(); // the modes let him in again
            prepare(hero);
            (hero.ContinentId, hero.Position, hero.Gait) = (Snow, home, Gait.OnFoot);
            (self.hp, self.mp, self.fp) = (HeroValues.MaxHp(game.Realm.Data, hero), 10_000, game.Realm.Data.TraditionOf(self).maxFP);
        });
        PutAway();
        Listen();
        Await("his way home", 20, () => game.IsIn(Snow));
        // His last step may have been told after the change.
        game.StepTo(PlayedGame.Scene.AdjustDestinationPoint(new(home.x, 0, home.z), false));
        Await("his stand at home", 20, () => game.IsIn(Snow) && PlayedGame.Scene.MonsterManager.Count > 0 && !IsCovered);
        Look(anew: true);
        complaints.Clear();
    }

    // --- Time ---

    /// <summary>Plays on for so long, or until something has come about. The player reads what people say to his hero.</summary>
    public bool Play(float seconds, Func<bool> until = null)
    {
        for (int frame = 0; frame < seconds * StartedGame.FramesPerSecond; frame++)
        {
            if (until?.Invoke() == true) return true;
            game.Frame();
            Look();
            if (frame % 15 == 0 && CanPress(Talk)) Press(Talk);
        }
        return until?.Invoke() != false;
    }

    /// <summary>Plays on until it is clear what he is at: he acts, or he stands there and nothing says otherwise.</summary>
    public void Settle()
    {
        Play(2);
        Play(6, () => IdleFor < 0.5f || !IsInPlay || !Signs().Any() && !Runs);
    }

    public void Await(string what, float seconds, Func<bool> until)
    {
        if (!Play(seconds, until)) throw new StrandedException($"{what} never came about; {Seen()}");
    }

    // --- What comes over him ---

    /// <summary>Only who goes on foot can.</summary>
    public void StepIntoPortal()
    {
        if (WasInAir || Figure.Dead || !Whereabouts.ByServer.IsField()) throw new OutOfReachException("a portal");
        Figure.SetPositionByForce(SceneObject.Tagged("Portal").MinBy(portal => DistanceTo(portal.Position)).Position, 0);
    }

    /// <summary>Another hero strikes him with a skill.</summary>
    public void Suffer(int skillId, Vector3 push = default)
    {
        if (!Whereabouts.ByServer.IsField() || !Person.CanFight) throw new OutOfReachException("a hero whom nobody can strike");
        var (foe, hero) = (Rival(), Person);
        var at = hero.Position;
        hero.SafeUntil = 0;
        foe.Place.Move(foe, new(at.x - 1, at.y, at.z), 90);
        game.Until(() => rival.Body != null, 3);
        game.Frame(10); // who has just come into sight can't be seen to strike yet
        if (foe.Place == null) // he has been silent for so long that the realm let him go just now
        {
            Suffer(skillId, push);
            return;
        }
        var blow = Blow.Of(game.Realm.Data.Tables.heroSkills.First(skill => skill.heroSkillId == skillId), 1);
        foe.Cast(skillId, at);
        for (int tries = 0; tries < 20 && !IsAffected(); tries++)
            game.Realm.World.Combat.Strike(foe, hero, blow, new(at.x + push.X, at.y, at.z + push.Z));

        bool IsAffected() => push != default ? hero.Position.x == at.x + push.X : hero.IsStunned;
    }

    /// <summary>One who is in the same region.</summary>
    Person Rival()
    {
        if (rival != null && game.Realm.World.Find(rival.Id) is { } known && known.Place == Person.Place) return known;
        rival?.Dispose();
        rival = new(game, $"Rowan{game.App.Time.FrameCount}");
        return game.Realm.World.Find(rival.Id);
    }

    public void Fall()
    {
        var hero = Person;
        hero.SafeUntil = 0;
        if (hero.Place.Creatures.FirstOrDefault() is not { } killer) throw new OutOfReachException("a hero among enemies");
        while (hero.IsAlive) game.Realm.World.Combat.Strike(killer, hero, new(100_000));
        game.Frame(2);
    }

    public void CutLink()
    {
        game.Cable.Pull();
        game.Cable.IsPulled = false;
        Await("the loss of the link", 5, () => PeerEngine.Instance.State == GameState.Disconnected);
        var lost = PlayedGame.Scene;
        Ui.Reconnection.Reconnect();
        Await("the way back into play", 20, () => PlayedGame.Scene != lost && IsInPlay && !IsCovered);
    }
}

/// <summary>Something was to come about, and never did.</summary>
sealed class StrandedException(string message) : Exception(message);

/// <summary>The player can't press that now.</summary>
sealed class OutOfReachException(string path) : Exception(path);
