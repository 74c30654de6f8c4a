namespace Zererizoz.LocalRealm;

/// <summary>A letter of the realm to a hero. Its texts are keys; <see cref="Values"/> fill the places of both.</summary>
sealed record Letter(string TitleKey, string TextKey)
{
    public string SenderKey { get; init; } = "MAIL_SENDER_POST";

    /// <summary>A value that is a key of the texts is shown as that text.</summary>
    public string[] Values { get; init; } = [];

    public Stack[] Items { get; init; } = [];

    /// <summary>Gear that nobody owns yet.</summary>
    public PDAccountHeroGearEx[] Gears { get; init; } = [];

    public int BoundGold { get; init; }
    public int BoundDia { get; init; }
    public int Dia { get; init; }
    public int MagicPowder { get; init; }

    public Guid Id { get; init; }
    public Deadline Expires { get; init; }
    public bool IsOpened { get; set; }
    public bool IsReceived { get; set; }
}

[Saved("Mailbox")]
sealed class Mailbox
{
    /// <summary>The newest first.</summary>
    public List<Letter> Letters { get; init; } = [];

    public bool WasGreeted { get; set; }
}

/// <summary>Letters, and what comes with them. Other features send one by <see cref="Post"/>.</summary>
sealed class Mail : Feature
{
    const int NotNow = 101;
    const int MostAttachments = 5, MostExpired = 200;
    const string ForLackOfRoom = "MAIL_NAME_BAG";

    public static readonly TimeSpan Lifetime = TimeSpan.FromDays(30);

    /// <summary>Sends a letter, also to a hero who is away. Attachments that don't fit into one come in further letters.</summary>
    public static void Post(Realm realm, Hero hero, Letter letter)
    {
        int gears = Math.Min(letter.Gears.Length, MostAttachments), items = Math.Min(letter.Items.Length, MostAttachments - gears);
        if (gears + items < letter.Gears.Length + letter.Items.Length)
            Post(realm, hero,
                letter with { Gears = letter.Gears[gears..], Items = letter.Items[items..], BoundGold = 0, BoundDia = 0, Dia = 0, MagicPowder = 0 });
        hero.Of<Mailbox>().Letters.Insert(0, letter with
        {
            Id = Guid.NewGuid(), Expires = realm.In(Lifetime), Gears = letter.Gears[..gears], Items = letter.Items[..items],
        });
        if (hero.Player is { } player && realm.World.Find(player) != null) player.Send(new SEBNewMailEventBody());
    }

    /// <summary>Puts what a hero has earned into his bag. If it lacks the room, beside what the story needs, a letter brings all of it.</summary>
    /// <returns>the changed slots; none if a letter was sent.</returns>
    public static PDInventorySlot[] Deliver(Realm realm, Hero hero, IEnumerable<Stack> items, PDAccountHeroGearEx[] gears = null)
    {
        gears ??= [];
        var goods = gears.Aggregate(new Deal(hero), (deal, gear) => deal.Give(gear)).Give(items);
        if (LeavesRoomForStory(hero, SlotsFor(hero, items, gears)) && goods.Close() == null) return goods.Changes;
        PostForLackOfRoom(realm, hero, [.. items], gears);
        return [];
    }

    static int SlotsFor(Hero hero, IEnumerable<Stack> items, PDAccountHeroGearEx[] gears)
    {
        var bag = new Bag(hero);
        return gears.Length + items.Select(item => item.ItemId).Distinct().Count(id => bag.CountOf(id) == 0);
    }

    static bool LeavesRoomForStory(Hero hero, int slots) => slots == 0 || slots + MainQuests.RoomForSupplies(hero) <= new Bag(hero).FreeSlots;

    public static void PostForLackOfRoom(Realm realm, Hero hero, Stack[] items, PDAccountHeroGearEx[] gears) =>
        Post(realm, hero, new(ForLackOfRoom, "MAIL_DESC_BAG") { Items = items, Gears = gears });

    /// <summary>What still waits for him in such letters.</summary>
    public static IEnumerable<PDAccountHeroGearEx> GearWithoutRoom(Realm realm, Hero hero) => hero.Of<Mailbox>().Letters
        .Where(letter => letter.TitleKey == ForLackOfRoom && !letter.IsReceived && letter.Expires > realm.Now).SelectMany(letter => letter.Gears);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<MailListCommandBody, MailListResponseBody>(List);
        commands.Play<MailInfoCommandBody, MailInfoResponseBody>(Read);
        commands.Play<MailReceiveCommandBody, MailReceiveResponseBody>(Receive);
        commands.Play<MailDeleteCommandBody, MailDeleteResponseBody>(Delete);
    }

    List<Letter> LettersOf(Hero hero)
    {
        var box = hero.Of<Mailbox>();
        if (!box.WasGreeted) Greet(hero);
        box.WasGreeted = true;
        // By a clock that is ahead for a while, all letters have expired. When it is put right, they are there again.
        foreach (var forgotten in box.Letters.Where(letter => letter.Expires <= Realm.Now).Skip(MostExpired).ToArray()) box.Letters.Remove(forgotten);
        return box.Letters.FindAll(letter => letter.Expires > Realm.Now);
    }

    void Greet(Hero hero)
    {
        int gloves = Gears.Id(GearKind.Gauntlet, hero.BaseClass, tier: 1);
        Post(Realm, hero, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH")
        {
            SenderKey = "MAIL_SENDER_SMITH", Values = [hero.Self.name], MagicPowder = 20, Items = [new(Items.Orichalcum, 3)],
            Gears = [NewGear.Make(Realm.Data, gloves, grade: 3, new Random(hero.Id), owned: true)],
        });
        Post(Realm, hero, new("MAIL_NAME_WELCOME", "MAIL_DESC_WELCOME")
        {
            SenderKey = "MAIL_SENDER_MAYOR", Values = [hero.Self.name], BoundGold = 2_000, BoundDia = 20, Dia = 10,
            Items = [new(Items.SmallPotion, 10), new(Items.RevivalStone, 1)],
        });
    }

    Reply<MailListResponseBody> List(Player player, MailListCommandBody command) =>
        new MailListResponseBody { mails = [.. LettersOf(player.Hero).Select(letter => Record(letter, []))] };

    Reply<MailInfoResponseBody> Read(Player player, MailInfoCommandBody command)
    {
        if (LettersOf(player.Hero).Find(letter => letter.Id == command.mailId) is not { } read) return Refused;
        read.IsOpened = true;
        return new MailInfoResponseBody { mail = Record(read, [.. read.Gears.Select(Attachment), .. read.Items.Select(Attachment)]) };
    }

    /// <summary>
    /// Gives what comes with the letters, as far as there is room. The reply names those letters, and none if the bag is too full for any. Who takes
    /// several at once hasn't chosen what fills the last slots, so they stay free for the story.
    /// </summary>
    Reply<MailReceiveResponseBody> Receive(Player player, MailReceiveCommandBody command)
    {
        var hero = player.Hero;
        var asked = LettersOf(hero).FindAll(letter => !letter.IsReceived && command.mailIds?.Contains(letter.Id) == true);
        if (asked.Count == 0) return NotNow;
        var deals = asked.ConvertAll(letter => (Letter: letter, Deal: Open(hero, letter)));
        bool areSeveral = asked.Count > 1;
        deals.RemoveAll(opened => areSeveral && !LeavesRoomForStory(hero, SlotsOf(opened.Letter)) || opened.Deal.Close() != null);
        foreach (var (letter, _) in deals) letter.IsReceived = true;
        int free = new Bag(hero).FreeSlots;
        if (areSeveral && asked.Exists(letter => !letter.IsReceived && SlotsOf(letter) is > 0 and var slots && slots <= free))
            player.Send(Guidance.Tell(hero, Guidance.StoryNeedsRoom));
        return new MailReceiveResponseBody
        {
            ownGold = hero.Self.ownGold, owndia = hero.Self.ownDia, dia = hero.Self.dia, magicPowder = hero.Self.magicPowder,
            receiveMailIds = [.. deals.Select(opened => opened.Letter.Id)],
            changedInventorySlots = Bag.AllChanges(deals.Select(opened => opened.Deal.Changes)),
            accountHeroGears = [.. deals.SelectMany(opened => opened.Letter.Gears)],
        };

        int SlotsOf(Letter letter) => SlotsFor(hero, letter.Items, letter.Gears);
    }

    static Deal Open(Hero hero, Letter letter) => letter.Gears.Aggregate(new Deal(hero), (deal, gear) => deal.Give(gear)).Give(letter.Items)
        .Give(Currency.Gold, letter.BoundGold).Give(Currency.Dia, letter.BoundDia).Give(Currency.Dia, letter.Dia, isBound: false)
        .Give(Currency.MagicPowder, letter.MagicPowder);

    Reply<MailDeleteResponseBody> Delete(Player player, MailDeleteCommandBody command)
    {
        player.Hero.Of<Mailbox>().Letters.RemoveAll(letter => command.mailIds?.Contains(letter.Id) == true);
        return new MailDeleteResponseBody();
    }

    // --- As clients get them ---

    PDMail Record(Letter letter, PDMailAttachment[] attachments)
    {
        var values = Array.ConvertAll(letter.Values,
            value => new PDMailTextArgument { valueType = Realm.Data.Texts.All.ContainsKey(value) ? SentText.Key : SentText.Literal, value = value });
        foreach (var (index, attachment) in attachments.Index()) attachment.attachmentNo = index + 1;
        return new()
        {
            id = letter.Id, titleType = SentText.Key, title = letter.TitleKey, titleTextArgs = values,
            contentType = SentText.Key, content = letter.TextKey, contentTextArgs = values, senderName = letter.SenderKey,
            ownGold = letter.BoundGold, ownDia = letter.BoundDia, bonusDia = letter.Dia, magicPowder = letter.MagicPowder,
            remainTime = (int)Realm.SecondsUntil(letter.Expires), opened = letter.IsOpened, received = letter.IsReceived, mailAttachments = attachments,
        };
    }

    static PDMailAttachment Attachment(Stack stack) =>
        new() { type = ThingKind.Item, cm_itemId = stack.ItemId, cm_count = stack.Count, cm_owned = stack.IsBound };

    static PDMailAttachment Attachment(PDAccountHeroGearEx gear)
    {
        var attachment = Alike<PDAccountHeroGearEx, PDMailAttachment>.Of(gear);
        (attachment.type, attachment.eq_socketCount) = (ThingKind.Gear, gear.sockets.Length);
        return attachment;
    }
}
