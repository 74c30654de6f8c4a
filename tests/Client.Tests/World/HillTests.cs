using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class HillTests
{
    const int Heights = 5;

    /// <summary>Where the camera is on level ground, seen from the hero.</summary>
    static readonly Vector3 Usual = new(-0.4f, 12, -14);

    [Fact]
    public void No_hill_hides_the_hero_from_the_camera()
    {
        using var game = Veteran((realm, hero) =>
        {
            Hunt.Harmless(realm, hero);
            (hero.ContinentId, hero.Position) = (Heights, Continents.At(Heights, 0, 0));
        });
        var hidden = (from x in Enumerable.Range(-20, 41)
                      from z in Enumerable.Range(-20, 41)
                      let place = PlayedGame.Scene.AdjustDestinationPoint(Continents.At(Heights, x * 4, z * 4), flying: false)
                      let hill = GroundInTheWay(place, place + Usual)
                      where hill > 1
                      orderby hill descending
                      select place).Take(4).ToArray();
        Assert.NotEmpty(hidden);
        foreach (var place in hidden)
        {
            game.StepTo(place);
            game.Seconds(2);
            AssertSeen(place);
            PlayedGame.Scene.View.CameraDamageAction();
            game.Frame(3);
            AssertSeen(place);
        }
    }

    static void AssertSeen(Vector3 place) =>
        Assert.True(GroundInTheWay(PlayedGame.Player.Position, Engine.Camera.Main.Object.Position) < 0.5f, $"At {place}");

    /// <returns>how far the ground reaches above the line from the hero's head to the camera.</returns>
    static float GroundInTheWay(Vector3 hero, Vector3 camera) => Enumerable.Range(1, 9)
        .Select(tenths => Vector3.Lerp(hero + Vector3.UnitY * 1.5f, camera, tenths / 10f))
        .Max(point => PlayedGame.Scene.GetMapHeight(point) - point.Y);
}
