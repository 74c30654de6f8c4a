using System.Text;

namespace Zererizoz.LocalRealm;

/// <summary>What players say to each other. Every line comes back to its sender, who sees it only then.</summary>
sealed class Chats : Feature
{
    const int NobodyThere = 101;

    /// <summary>From which total level each channel is open.</summary>
    static readonly Dictionary<ChatType, int> Levels = new()
    {
        [ChatType.Surroundings] = 5, [ChatType.World] = 10, [ChatType.Language] = 10, [ChatType.Guild] = 15, [ChatType.Party] = 20, [ChatType.Whisper] = 25,
    };

    public override void Add(RealtimeCommands commands)
    {
        commands.Hear<CEBChatEventBody>(Say);
        commands.Play<WhisperChatCommandBody, WhisperChatResponseBody>(WhisperTo);
    }

    void Say(Player player, CEBChatEventBody said)
    {
        var channel = (ChatType)said.chatType;
        if (channel == ChatType.Whisper || Allowed(player.Hero, channel, said.message, said.chatItemList) is not { } line) return;
        foreach (var listener in Realm.Players.Where(other => other == player || (other.Hero != null && Hears(other, player, channel))))
            Deliver(listener, line);
    }

    bool Hears(Player listener, Player speaker, ChatType channel) => channel switch
    {
        ChatType.Guild => speaker.Hero.Guild != null && speaker.Hero.Guild.Id == listener.Hero.Guild?.Id,
        ChatType.Party => Realm.World.Find(speaker)?.Party is { } party && party == Realm.World.Find(listener)?.Party,
        ChatType.Surroundings => Realm.World.Find(listener)?.Sight.Contains(Realm.World.Find(speaker)) == true,
        ChatType.Language => listener.Account.LanguageId == speaker.Account.LanguageId,
        _ => true,
    };

    Reply<WhisperChatResponseBody> WhisperTo(Player player, WhisperChatCommandBody command)
    {
        if (Allowed(player.Hero, ChatType.Whisper, command.message, command.chatItemList) is not { } line) return Refused;
        if (Realm.HeroNamed(command.targetNicName) is not { } target || !Realm.IsOnline(target) || target.Self.whisperRefused) return NobodyThere;
        (line.targetAccountHeroId, line.targetNicName) = (target.Id, target.Self.name);
        Deliver(player, line);
        if (target.Player == null) player.Hero.Did(new Deed.Whispered(target.Id));
        else if (target.Player != player) Deliver(target.Player, line);
        return new WhisperChatResponseBody();
    }

    /// <summary>Nobody hears a hero whom he has blocked.</summary>
    public static void Deliver(Player listener, SEBChatEventBody line)
    {
        if (!listener.Hero.Of<Acquaintances>().BlockedIds.Contains(line.senderAccountHeroId)) listener.Send(line);
    }

    static readonly Words Herald = ("Herald", "전령");

    /// <summary>The realm itself tells players what has become of somebody. Who taps the line sees that hero.</summary>
    /// <param name="news">{0} is his name.</param>
    public static void Report(IEnumerable<Player> listeners, ChatType channel, Hero about, Words news)
    {
        foreach (var listener in listeners.Where(listener => listener?.Hero != about)) Tell(listener, channel, about, news);
    }

    /// <inheritdoc cref="Report"/>
    public static void Tell(Player listener, ChatType channel, Hero about, Words news)
    {
        if (listener is not { HasEntered: true }) return;
        int language = listener.Account.LanguageId;
        var line = LineOf(about, channel, news.In(language).Replace("{0}", about.Self.name));
        line.senderNicName = Herald.In(language);
        Deliver(listener, line);
    }

    /// <returns>null if the hero may not say that.</returns>
    static SEBChatEventBody Allowed(Hero hero, ChatType channel, string message, PDChatItem[] links)
    {
        links ??= [];
        bool isAllowed = Levels.TryGetValue(channel, out int level) && hero.TotalLevel >= level
            && IsReadable(message) && links.Length <= message.Length && links.All(link => Owns(hero, link));
        return isAllowed ? LineOf(hero, channel, message, links) : null;
    }

    public static SEBChatEventBody LineOf(Hero speaker, ChatType channel, string message, params PDChatItem[] links) => new()
    {
        chatType = (byte)channel, message = message, senderAccountHeroId = speaker.Id, senderNicName = speaker.Self.name, targetNicName = "",
        chatItemList = links,
    };

    static bool IsReadable(string message) => message is { Length: > 0 } && Encoding.UTF8.GetByteCount(message) <= Limits.ChatBytes
        && !message.EnumerateRunes().Any(letter => Rune.IsControl(letter) || letter == Rune.ReplacementChar);

    static bool Owns(Hero hero, PDChatItem link) => link?.type switch
    {
        PDChatItem.kType_Gear => hero.Gears.Exists(gear => gear.id == link.accountHeroGearId),
        PDChatItem.kType_Item => hero.Bag.Exists(slot => slot.cm_count > 0 && slot.cm_itemId == link.itemId),
        _ => false,
    };
}
