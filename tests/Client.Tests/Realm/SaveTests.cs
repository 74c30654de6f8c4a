using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>Nothing that a player has earned is lost: not by a crash, a damaged file or a new version.</summary>
public sealed class SaveTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("save").FullName;
    readonly List<string> warnings = [];
    readonly FrameClock clock = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string SaveFile => Path.Combine(folder, "realm.json");

    Realm Open() => new(new() { SaveFile = SaveFile, Warn = warnings.Add, Time = clock });

    static string Beside(string name, [CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here), name);

    /// <summary>Leaves a save in which Mirabel has 222 gold, and the copy before it in which she has 111.</summary>
    void SaveTwice()
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        realm.Accounts.Heroes.Single().Self.gold = 111;
        realm.Accounts.Save();
        realm.Accounts.Heroes.Single().Self.gold = 222;
    }

    /// <summary>He loses nothing but the last seconds if the program breaks off, and neither does somebody who is away.</summary>
    [Fact]
    public void A_hero_who_stands_about_is_written_once_a_minute_and_whatever_happens_within_seconds()
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        visitor.CreateHero("Bruno");
        visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
        var (mirabel, bruno) = (realm.HeroNamed("Mirabel"), realm.HeroNamed("Bruno"));
        Pass(seconds: 5);
        Assert.InRange(Pass(seconds: 60), 0, 3);

        mirabel.Self.gold = 77;
        Mail.Post(realm, bruno, new("MAIL_NAME_BAG", "MAIL_DESC_BAG") { Dia = 5 });
        bruno.Guild = new(Guid.NewGuid(), "Owls");
        Pass(seconds: 3);
        File.Copy(SaveFile, SaveFile + ".copy");
        var heroes = new SaveFile(new() { SaveFile = SaveFile + ".copy", Warn = warnings.Add }).Content.Accounts.SelectMany(account => account.Heroes).ToArray();
        Assert.Equal((77, 5, "Owls"), (heroes[0].Self.gold, heroes[1].Of<Mailbox>().Letters[0].Dia, heroes[1].Guild.Name));
        Assert.Empty(warnings);

        int Pass(int seconds)
        {
            var (writings, last) = (0, File.GetLastWriteTimeUtc(SaveFile));
            for (int frame = 0; frame < 10 * seconds; frame++)
            {
                clock.Pass(0.1);
                visitor.Frame();
                Thread.Sleep(1); // the disk needs real time
                if (File.GetLastWriteTimeUtc(SaveFile) is var now && now != last) (writings, last) = (writings + 1, now);
            }
            return writings;
        }
    }

    [Fact]
    public void What_was_switched_off_stays_off()
    {
        using var game = new PlayedGame();
        (game.Saved.CostumeVisible, game.Saved.Of<PotionBelt>().IsAutomatic) = (false, false);
        game.Restart();
        Assert.Equal((false, false), (game.Saved.CostumeVisible, game.Saved.Of<PotionBelt>().IsAutomatic));
    }

    [Fact]
    public void A_change_is_on_its_way_to_the_disk_after_a_second_without_anybody_asking()
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        realm.Accounts.Heroes.Single().Self.gold = 987654321;
        clock.Pass(1);
        realm.Service();
        Assert.True(SpinWait.SpinUntil(() => File.ReadAllText(SaveFile).Contains("987654321"), TimeSpan.FromMinutes(1)));
    }

    [Theory]
    [InlineData("""{"Version":1,"Accou""")]
    [InlineData("""{"Version":99,"Accounts":[]}""")]
    [InlineData("""{"Version":1,"Accounts":[{"Heroes":[{}]}]}""")]
    [InlineData("""{"Version":1,"Accounts":[],"Memories":{"StoryProgress":{"QuestId":"seven"}}}""")]
    [InlineData("""{"Version":1,"Accounts":[{"Heroes":[{"Self":{},"Bag":[null]}]}]}""")]
    [InlineData("""{"Version":1,"Accounts":[{"Heroes":[{"Self":{},"Skills":null}]}]}""")]
    [InlineData("""{"Version":1,"Accounts":[{"Heroes":[{"Self":{},"Memories":null}]}]}""")]
    [InlineData("""{"Version":1,"Accounts":[],"Memories":{"Mailbox":{"Letters":null}}}""")]
    [InlineData("""{"Version":1,"Accounts":[{"Heroes":[{"Self":{},"Memories":{"Mailbox":{"Letters":[{"Items":[null]}]}}}]}]}""")]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData("")]
    public void A_damaged_save_is_named_and_kept_and_the_realm_goes_on_from_the_copy_before(string damaged)
    {
        SaveTwice();
        File.WriteAllText(SaveFile, damaged);
        using (var realm = Open()) Assert.Equal(111, realm.Accounts.Heroes.Single().Self.gold);
        string aside = Assert.Single(Directory.GetFiles(folder, "*.damaged-*"));
        Assert.Equal(damaged, File.ReadAllText(aside));
        Assert.Contains(aside, warnings[0]);
        Assert.Contains("last good copy", warnings[1]);
    }

    /// <summary>A letter of a name or a digit of a number leaves the file readable.</summary>
    [Fact]
    public void One_changed_byte_costs_the_last_second_and_changes_no_hero()
    {
        SaveTwice();
        byte[] good = File.ReadAllBytes(SaveFile), before = File.ReadAllBytes(SaveFile + ".previous");
        string[] known = [.. new[] { good, before }.Select(file => Read(file))];
        for (int place = 0; place < good.Length; place += 13)
        {
            byte[] changed = [.. good];
            changed[place] ^= 1;
            Assert.Contains(Read(changed), known);
        }

        string Read(byte[] file)
        {
            File.WriteAllBytes(SaveFile, file);
            File.WriteAllBytes(SaveFile + ".previous", before);
            var save = new SaveFile(new() { SaveFile = SaveFile, Warn = warnings.Add }).Content;
            foreach (string aside in Directory.GetFiles(folder, "*.damaged-*")) File.Delete(aside);
            return System.Text.Json.JsonSerializer.Serialize(save, SaveFormat.Strict);
        }
    }

    /// <summary>The first is a file that even an administrator can't read, the second one that he can't move.</summary>
    [Theory]
    [InlineData("/proc/self/mem", true)]
    [InlineData("/proc/version", false)]
    public void A_save_that_cannot_be_read_or_moved_away_keeps_the_realm_shut(string file, bool isLinked)
    {
        if (isLinked) File.CreateSymbolicLink(SaveFile, file);
        string path = isLinked ? SaveFile : file;
        var refusal = Assert.Throws<SaveException>(() => new Realm(new() { SaveFile = path, Warn = warnings.Add }));
        Assert.Contains(path, refusal.Message);
        Assert.Equal(isLinked ? [SaveFile] : [], Directory.GetFiles(folder));
    }

    [Fact]
    public void A_save_that_comes_with_a_drive_after_the_start_is_set_aside_with_its_copy()
    {
        SaveTwice();
        string drive = Directory.CreateDirectory(Path.Combine(folder, "drive")).FullName;
        foreach (string file in Directory.GetFiles(folder)) File.Move(file, Path.Combine(drive, Path.GetFileName(file)));
        string[] brought = [.. Directory.GetFiles(drive).Select(File.ReadAllText).Order()];
        using (var realm = Open())
        using (var visitor = new Visitor(realm))
        {
            foreach (string file in Directory.GetFiles(drive)) File.Move(file, Path.Combine(folder, Path.GetFileName(file)));
            visitor.Play("Bruno");
            realm.Accounts.Save();
        }
        Assert.Equal(brought, Directory.GetFiles(folder, "*.other-*").Select(File.ReadAllText).Order());
        Assert.Contains("Another save", Assert.Single(warnings));
        using (var realm = Open()) Assert.Equal("Bruno", Assert.Single(realm.Accounts.Heroes).Self.name);
    }

    /// <summary>An earlier version drops the hashes of secrets, which it doesn't know. What it has made itself has readable ones.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_signs_in_again_after_an_earlier_version_has_written_the_save(bool isReadable)
    {
        string userId, secret;
        using (var realm = Open())
        {
            var account = realm.Accounts.Create(AccountKind.Guest);
            (userId, secret) = (account.UserId, realm.Accounts.NewSecret(account));
        }
        var save = JsonNode.Parse(File.ReadAllText(SaveFile)).AsObject();
        var saved = save["Accounts"][0].AsObject();
        save.Remove("Checksum");
        saved.Remove("SecretHashes");
        saved["UserSecret"] = isReadable ? secret : null;
        File.WriteAllText(SaveFile, save.ToJsonString());
        using (var realm = Open())
        {
            Assert.Equal(userId, realm.Accounts.Returning(userId, secret)?.UserId);
            Assert.Null(realm.Accounts.Returning(userId, "another"));
        }
        Assert.DoesNotContain(secret, File.ReadAllText(SaveFile));
        Assert.Empty(warnings);
    }

    [Fact]
    public void Without_a_good_copy_the_realm_begins_anew_and_writes_over_neither()
    {
        SaveTwice();
        foreach (string file in Directory.GetFiles(folder)) File.WriteAllText(file, "ruined");
        using (var realm = Open()) Assert.Empty(realm.Accounts.Heroes);
        Assert.Equal(["ruined", "ruined"], Directory.GetFiles(folder, "*.damaged-*").Select(File.ReadAllText));
        Assert.Contains("begins anew", warnings[^1]);
    }

    [Theory]
    [InlineData("\"MountTier\"", "\"Steed\"")]
    [InlineData("\"StoryProgress\"", "\"Saga\"")]
    [InlineData("\"QuestId\"", "\"Step\"")]
    public void A_save_with_an_unknown_name_is_copied_before_it_is_written_over(string known, string unknown)
    {
        string strange = File.ReadAllText(Beside("first-save.json")).Replace(known, unknown);
        File.WriteAllText(SaveFile, strange);
        using (var realm = Open()) Assert.Single(realm.Accounts.Heroes);
        Assert.Equal(strange, File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "*.whole-*"))));
        Assert.Contains(unknown.Trim('"'), Assert.Single(warnings));
    }

    [Fact]
    public void A_hero_of_the_first_version_plays_on_with_all_that_he_had()
    {
        using var game = new PlayedGame();
        var user = Running.Config.CurrentUser;
        string first = File.ReadAllText(Beside("first-save.json")).Replace("first-user", user.userId).Replace("first-secret", user.userSecret);
        game.Restart(meanwhile: () => File.WriteAllText(game.Realm.Options.SaveFile, first));

        Assert.Equal((32, 20, 35872L), (PlayedGame.Own.Level, PlayedGame.Own.MainQuestId, game.Saved.Self.ownGold));
        Assert.InRange(game.Saved.Gears.Count, 36, int.MaxValue);
        Assert.All(game.Saved.Gears, gear => Assert.Contains(game.Realm.Data.Tables.gears, row => row.gearId == gear.gearId));
        Assert.Equal((1002, 1), (PlayedGame.Own.HeroCostume.Costume.CostumeId, PlayedGame.Own.HeroCostume.Level));
        game.AssertEquallyStrong();
        Assert.NotEqual(Guid.Empty.ToString(), game.Saved.Self.activatedAccountHeroPetId.ToString());
    }

    [Fact]
    public void Things_under_former_numbers_come_along_from_bag_warehouse_and_mail()
    {
        (int Former, int Now)[] items =
        [
            (6002, Items.WeaponRune + 2), (12001, Items.ShiningOrichalcum), (48001, Items.UltimateGemPiece + 1), (48105, Items.UltimateGem + 5),
            (48108, Items.UltimateGem + 3), (49001, Items.AwakeningBoard), (52001, Items.BrilliantOrichalcum),
            (Items.GearBox + 12, Items.GearChest + 12), (Items.GearBox + 34, Items.GearChest + 34),
        ];
        using var game = new PlayedGame();
        var hero = game.Saved;
        var emblem = NewGear.Make(game.Realm.Data, Gears.Id(GearKind.Emblem, 0, tier: 1), grade: 5, new(1));
        new Bag(hero).Put(emblem);
        (emblem.gearId, emblem.maxHP) = (15010, 4321);
        foreach (var (slotNo, (former, _)) in items.Index())
        {
            new Bag(hero).Place(new() { inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = former, cm_count = 3 });
            hero.Of<WarehouseContent>().Slots.Add(new()
            {
                slotNo = slotNo, warehouseItemType = PDWarehouseSlot.kWarehouseItemType_Item, cm_itemId = former, cm_count = 5,
            });
        }
        hero.Of<Mailbox>().Letters.Add(new("", "") { Items = [.. items.Select(item => new Stack(item.Former, 1))] });
        game.Restart();

        Assert.All(items, item => Assert.Equal(3, PlayedGame.Own.GetItemCount(item.Now)));
        Assert.All(PlayedGame.Own.InventoryList, slot => Assert.True(slot.SlotItem is HeroItem { Item: not null } or HeroGear { Gear: not null }));
        Assert.Equal(items.Select(item => item.Now), game.Saved.Of<WarehouseContent>().Slots.Select(slot => slot.cm_itemId));
        Assert.Equal(items.Select(item => item.Now), game.Saved.Of<Mailbox>().Letters[^1].Items.Select(stack => stack.ItemId));
        Assert.Equal((Gears.Tiers, 4321), (PlayedGame.Own.FindGear($"{emblem.id}").Tier, PlayedGame.Own.FindGear($"{emblem.id}").MaxHp));
    }

    [Fact]
    public void Every_saved_class_can_be_written_and_read_back() =>
        Assert.All(Memories.Classes.Values, type =>
        {
            string json = System.Text.Json.JsonSerializer.Serialize(Activator.CreateInstance(type), SaveFormat.Tolerant);
            Assert.IsType(type, System.Text.Json.JsonSerializer.Deserialize(json, type, SaveFormat.Strict));
        });

    [Fact]
    public void A_save_that_fails_is_told_once_and_made_up_for()
    {
        using (var realm = Open())
        using (var visitor = new Visitor(realm))
        {
            var inTheWay = Directory.CreateDirectory(SaveFile + ".new");
            visitor.Play("Mirabel");
            Assert.Contains("can't save", Assert.Single(warnings));
            inTheWay.Delete();
        }
        using (var realm = Open()) Assert.Single(realm.Accounts.Heroes);
    }

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(float.PositiveInfinity)]
    public void A_rotation_that_is_no_number_is_neither_taken_nor_the_end_of_the_save(float rotation)
    {
        using var game = PlayedGame.Alone();
        var person = game.Realm.Players.Single();
        byte[] attack = new CEBHeroBeginAttackEventBody { rotationY = rotation }.Serialize();
        game.Realm.Commands.Take(person, new(1, new() { [0] = (short)new CEBHeroBeginAttackEventBody().Name, [1] = attack }));
        Assert.True(float.IsFinite(game.Saved.RotationY));

        game.Saved.RotationY = rotation;
        game.Realm.Accounts.Save();
        game.Saved.RotationY = 0;
    }
}
