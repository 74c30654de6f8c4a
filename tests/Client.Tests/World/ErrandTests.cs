using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A hero in the middle of one thing is told another: he does it, or the player hears why not.</summary>
public sealed class ErrandTests
{
    const int Heights = 5;
    const string Auto = "PanelMenuRight/ToggleAuto", Fly = "PanelMenuBottom/Default/ButtonMenuFly", Strike = "PanelMenuRightBottom2/ButtonAction";

    static PlayerControl Control => PlayedGame.Player.playerControl;

    /// <summary>A veteran whom nobody can hurt stands in the middle of a region.</summary>
    static PlayedGame In(int region, int vip = 0, Action<Realm, Hero> prepare = null)
    {
        var game = Veteran((realm, hero) =>
        {
            Hunt.Harmless(realm, hero);
            (hero.ContinentId, hero.Position, hero.Self.vipLevel) = (region, Continents.At(region, 0, 0), vip);
            prepare?.Invoke(realm, hero);
        });
        FillPools("effect_common", "effect_1");
        game.Until(() => Ui.IsMovable && !Ui.IsSceneChanging);
        return game;
    }

    static void TakeOff(PlayedGame game)
    {
        Press(Fly);
        game.Until(() => Own.IsFlying && !Control.IsFlyingSequence, 10);
    }

    static Vector3 At(float x, float z) => PlayedGame.Scene.AdjustDestinationPoint(Continents.At(Own.ContinentId, x, z), flying: false);

    static void UntilAt(PlayedGame game, Vector3 goal, float seconds = 40) => game.Until(() => DistanceTo(goal) < 4 && !Own.IsFlying, seconds);

    static readonly Dictionary<string, Action<PlayedGame>> States = new()
    {
        ["standing"] = _ => { },
        ["fighting"] = game =>
        {
            Press(Auto);
            game.Until(() => Control.IsAutoMove, 30);
            game.Seconds(0.5f);
        },
        ["in the air"] = TakeOff,
        ["flying"] = game =>
        {
            TakeOff(game);
            Control.SetOut(Heights, At(-40, -40), 3);
            game.Seconds(1);
        },
        ["pushed"] = game =>
        {
            Control.SetOut(Heights, At(-40, -40), 3);
            game.Seconds(1);
            PlayedGame.Player.SetPositionByForce(At(10, 10), -1);
        },
        ["just struck"] = game =>
        {
            Press(Strike);
            game.Frame(3);
        },
        ["after a blow before taking off"] = game =>
        {
            Press(Fly);
            game.Until(() => IsShown("PanelBottomNotice/Layout/StartFlying"));
            game.Until(() => !IsShown("PanelBottomNotice/Layout/StartFlying"), 10);
            Control.OnAttackEvent();
            game.Until(() => Own.IsFlying && !Control.IsFlyingSequence, 10);
        },
    };

    public static TheoryData<string> AllStates => [.. States.Keys];

    [Theory, MemberData(nameof(AllStates))]
    public void Whatever_he_does_he_goes_where_he_is_sent(string state)
    {
        using var game = In(Heights);
        States[state](game);
        var goal = At(35, 20);
        Assert.True(Control.SetOut(Heights, goal, 3));
        UntilAt(game, goal);
        game.Seconds(1.5f);
        Assert.Equal((-1, false, false), (Own.AutomoveContinentId, Control.IsAutoMove, Control.IsAutoAttack));
        Assert.InRange(DistanceTo(goal), 0, 4);
    }
}
