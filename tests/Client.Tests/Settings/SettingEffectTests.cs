/*
 * Checks that ticks in the two settings windows change what happens in the field: pets, riders,
 * effects, range, buffs and revival. Spare sets a toggle among the options and closes them, while
 * HuntWith sets one in the hunting window and starts the hunt. The game then runs on, and the
 * tests watch the hero's body, his kill count and his saved record. Things that last a short while
 * are gathered frame by frame, as they may be over when the final check comes.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.Hunt;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the ticks in the settings' windows change in play.</summary>
public sealed class SettingEffectTests
{
    const string Hunting = "PanelPopupGameSetting/PopupBackground/", Options = "PanelPopupConfig/PopupBackground/";

    static CPlayerObject Body => PlayedGame.Player;

    /// <summary>
    /// Toggles on this page say what to leave out, so isOn: true hides the pet or the effects, and
    /// false brings them back.
    /// </summary>
    static void Spare(string toggle, bool isOn)
    {
        Ui.OpenConfigPopup();
        Switch(Options + "MenuList/Menu2", isOn: true);
        Switch($"{Options}Display2/Toggles/{toggle}", isOn);
        Ui.CloseConfigPopup();
    }

    /// <summary>
    /// Button1 starts the hunt for a hero who isn't hunting and would stop one who is, so this is
    /// meant for a hero at rest.
    /// </summary>
    static void HuntWith(string toggle, bool isOn)
    {
        Ui.OpenGameSettingPopup();
        Switch(Hunting + toggle, isOn);
        Press(Hunting + "Buttons/Button1");
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_hidden_pet_goes_also_from_under_its_rider_and_stays_away_until_it_is_wanted(bool rides)
    {
        const int turtle = 2002;
        using var game = Veteran((_, hero) => hero.SendOut(hero.TakeInPet(turtle)));
        game.Until(() => Body.Pet != null);
        if (rides) Press("PanelMenuBottom/Default/ButtonMenuPetRide");
        // Waits for the wanted state in both cases; on foot it holds already.
        game.Until(() => Own.IsRiding == rides);

        Spare("Toggle6", true);
        // Hiding the pet must also end the ride, and the realm has to learn of it: its own gait is
        // checked next.
        game.Until(() => Body.Pet == null && !Own.IsRiding);
        Assert.Equal(Gait.OnFoot, game.Saved.Gait);
        game.Restart();
        // An absence can't be waited for, so the game gets half a second in which the pet could
        // wrongly appear.
        game.Seconds(0.5f);
        Assert.True(Body.Pet == null);
        Spare("Toggle6", false);
        game.Until(() => Body.Pet != null, 1);
    }

    [Fact]
    public void Other_riders_who_were_hidden_ride_again_when_they_are_shown()
    {
        const string everybody = "PanelMinimap/Image/LoadingUserToggle";
        using var game = Veteran();
        CPlayerObject rider = null;
        game.Until(() => (rider = PlayedGame.Scene.HeroManager.Values.FirstOrDefault(hero => hero.Pet is { IsRiding: true })) != null);
        // This toggle works the other way round from those in Spare: off hides the others, pets
        // included.
        Switch(everybody, isOn: false);
        game.Seconds(1);
        Assert.True(rider.Pet == null && !rider.Skin.Active);
        Switch(everybody, isOn: true);
        game.Until(() => rider.Pet is { IsRiding: true }, 1);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Without_the_effects_of_others_their_blows_still_count_and_the_own_ones_shine(bool hides)
    {
        const int treant = 204, magician = 3;
        using var game = Begin(Harmless, magician, treant, level: 15);
        Spare("Toggle3", hides);
        using var other = game.Join("Bruno", (realm, hero) =>
        {
            PutAmong(realm, hero, treant);
            hero.Self.level = 15;
        }, magician);
        game.Until(() => PlayedGame.Scene.FindHero(other.Saved.Id) != null);

        // The caster's game takes its turn to gather monsters and strike, and then the first
        // player's game takes over, so that the effects are looked for on his screen whoever
        // struck.
        bool ShinesWhenStruckBy(PlayedGame caster)
        {
            caster.Until(() => PlayedGame.Scene.MonsterManager.Count > 3);
            caster.Meet(2);
            Press("PanelMenuRightBottom2/ButtonSkill1");
            game.TakeTurn();
            // The records are copied into an array, so a monster that leaves the scene during the
            // watch is still counted in the sum.
            var (herd, shines) = (PlayedGame.Scene.MonsterManager.Values.Select(monster => monster.Record).ToArray(), false);
            int before = herd.Sum(monster => monster.HpBar);
            for (int frame = 0; frame < 120; frame++)
            {
                game.Frame();
                // An effect may be gone before the 120 frames are over, so one sighting is enough
                // and is kept.
                shines |= ResourceContainer.Instance.ObjectPoolManager.container.Children.Any(effect => effect.Active && effect.Name.StartsWith("effect_3:"));
            }
            // At least one point of health must have been lost: hiding the effect must not swallow
            // the blow.
            Assert.InRange(herd.Sum(monster => monster.HpBar), 0, before - 1);
            return shines;
        }
        Assert.Equal(!hides, ShinesWhenStruckBy(other));
        // Keeps the two blows apart, so that an effect of the first isn't taken for one of the
        // second.
        game.Seconds(3);
        Assert.True(ShinesWhenStruckBy(game));
    }

    /// <param name="away">how far it is to the nearest monster, at least.</param>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 9, false)]
    [InlineData(1, 9, true)]
    [InlineData(1, 20, false)]
    [InlineData(2, 20, true)]
    public void The_hunting_range_decides_whether_a_hero_goes_for_a_monster(int range, float away, bool hunts)
    {
        using var game = Begin((realm, hero) =>
        {
            // No monster may come to him by itself, not even one that stands there already.
            realm.Breed(kind => (kind.physicalOffense, kind.magicalOffense, kind.visibilityDistance) = (1, 0, 0));
            foreach (var creature in realm.World.Continents[hero.ContinentId].Creatures) creature.Record.visibilityDistance = 0;
        });
        var start = game.Meet().Position - Vector3.UnitZ * 1.2f;
        // Steps back one unit at a time until no monster is nearer than the wanted distance. With
        // 0 the loop doesn't run, and he stays about 1.2 from the monster he met.
        while (PlayedGame.Scene.MonsterDataManager.Values.Any(monster => Vector3.Distance(monster.Position, start) < away))
            start = PlayedGame.Scene.AdjustDestinationPoint(start - Vector3.UnitZ, flying: false);
        game.StepTo(start);
        // Read again from the body, because distances are measured from where he really stands.
        start = Body.Position;

        HuntWith($"Display1/Toggles/Toggle{range}", true);
        float farthest = 0;
        for (int second = 0; second < 15; second++)
        {
            game.Seconds(1);
            farthest = Math.Max(farthest, Vector3.Distance(start, Body.Position));
        }
        Assert.Equal(hunts, Own.MonsterKillCount > 0);
        // The limit depends on the row: half a unit if he keeps his place or finds nothing in
        // range, 15 for range 1 and 100 for range 2. So (1, 9) may stray up to 15, but (1, 20) has
        // to stay put.
        Assert.InRange(farthest, 0, range == 0 || !hunts ? 0.5f : range == 1 ? 15 : 100);
    }

    [Theory]
    [InlineData(1, true), InlineData(1, false), InlineData(2, false), InlineData(3, false)]
    public void A_hunter_casts_his_buff_only_if_the_player_wants_it(int classId, bool wants)
    {
        using var game = Begin(Harmless, classId, monsterId: 104, level: 15);
        HuntWith("Display2/Toggles/Toggle3", wants);
        bool wasBuffed = false;
        game.Until(() =>
        {
            // Looked at on every check until the fourth kill, since a buff cast early may have run
            // out by then.
            wasBuffed |= Body.HasDefenceBuff || Body.HasCriticalBuff || Body.HasAttackBuff;
            return Own.MonsterKillCount >= 4;
        }, 60);
        Assert.Equal(wants, wasBuffed);
    }

    [Theory]
    [InlineData("Button0", true), InlineData("Button1", false)]
    public void A_hunter_who_has_agreed_to_the_price_gets_up_by_himself_and_hunts_on(string answer, bool revives)
    {
        // No potion may save him, and his 5 dia are just what one revival costs: agreeing leaves
        // 0, refusing leaves 5.
        using var game = Begin((_, hero) => (hero.Self.hpPotionAutoRate, hero.Self.vipLevel, hero.Self.dia) = (0, 0, 5));
        Ui.OpenGameSettingPopup();
        Press(Hunting + "Display2/Toggles/Toggle0");
        Press($"PanelPopupGameSetting/Popup/AlertPopup/PopupBackground/Buttons/{answer}");
        Press(Hunting + "Buttons/Button1");
        game.Until(() =>
        {
            // Holds his health at 1 or below on every check, so the next blow that lands kills
            // him. Min keeps a hero who is already at 0 from being raised again.
            game.Saved.Self.hp = Math.Min(game.Saved.Self.hp, 1);
            return Body.Dead;
        });
        game.Seconds(5);
        Assert.Equal((revives, revives, revives ? 0 : 5), (!Body.Dead, Body.Control.IsAutoAttack, game.Saved.Self.dia));
        long kills = Own.MonsterKillCount;
        // Standing up isn't enough; a further kill shows that he has gone back to hunting.
        if (revives) game.Until(() => Own.MonsterKillCount > kills);
    }
}
