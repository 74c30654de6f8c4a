using System.Text.Json.Nodes;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>A hero of the local realm, from its snapshot and from what it gets on entering a scene.</summary>
public sealed class HeroLoadTests : IDisposable
{
    static readonly (string GameData, string Texts, string Snapshot, byte[] Login) realm = VisitRealm();

    readonly App app = new();
    readonly WPDAccountHeroInfo info = new();
    readonly HeroLoginResponseBody login = Body.DeserializeRaw<HeroLoginResponseBody>(realm.Login);

    static (string, string, string, byte[]) VisitRealm()
    {
        using var realm = new Realm(new());
        using var visitor = new Visitor(realm);
        int heroId = visitor.Play("Mirabel").HeroId;
        return (realm.Data.Tables.SerializeBase64String(), realm.Data.Texts.In(Language.English).SerializeBase64String(),
            visitor.Snapshot(heroId).SerializeBase64String(), visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Body.Serialize());
    }

    public HeroLoadTests()
    {
        app.Scenes.Define("Intro", _ => { });
        app.Part<Roots>().Ui = new SceneObject("GameUI").Add<GameUI>();
        Config.LoadClientTexts(realm.Texts);
        Config.LoadGameData(realm.GameData);
        info.DeserializeFromBase64String(realm.Snapshot);
    }

    public void Dispose() => app.Dispose();

    Character Load() => Config.SelectedPlayCharacter = new HeroInfoLoad(info, Config).Run();

    Character Enter()
    {
        var hero = Config.SelectedPlayCharacter ?? Load();
        new HeroLoginLoad(login, new(null)).Run();
        return hero;
    }

    [Fact]
    public void A_hero_of_the_realm_answers_every_question()
    {
        var reply = new AccountHeroInfoGSResponse();
        reply.Handle(new JsonObject { ["result"] = 0, ["accountHeroInfo"] = realm.Snapshot }.ToJsonString());
        var hero = Config.SelectedPlayCharacter = reply.Character;
        Enter();
        Assert.Equal(("Mirabel", 1, 1), (hero.Name, hero.TotalLevel, hero.MainQuestId));
        Assert.Equal([6, 8, 9, 10, 11], hero.EquippedHeroGearList.Select(worn => worn.SlotId));
        Assert.Equal(20, hero.GetItemCount(Assert.Single(hero.InventoryList).SlotItemId));
        hero.UpdateTotalMaxHp();
        Assert.Equal(login.myAccountHero.realMaxHP, hero.TotalMaxHp);
        foreach (var property in typeof(Character).GetProperties()) property.GetValue(hero);
    }
}
