namespace Zererizoz.LocalRealm;

/// <summary>How far the talk of the residents has come. After a restart it goes on there.</summary>
[Saved("SmallTalk")]
sealed class TalkSoFar
{
    /// <summary>The last one of all remarks; null before the first.</summary>
    public int? Topic { get; set; }

    public int Talks { get; set; }
}

/// <summary>Those who live in the realm say something now and then, and answer whispers. Each player hears it in his language.</summary>
sealed class SmallTalk : Feature
{
    const double FirstAfter = 20, Pause = 70, TimeToAnswer = 3, TimeToThink = 5; // seconds

    static readonly Words[] Answers =
    [
        ("Well met! A fine day for a hunt.", "반가워요! 사냥하기 좋은 날이네요."),
        ("Ha, I was just thinking the same.", "하하, 저도 마침 그 생각을 했어요."),
        ("Ask me into your party if you need a hand.", "도움이 필요하면 파티에 초대해 주세요."),
        ("Sorry, my bag is full and so is my head.", "미안해요, 가방도 머리도 꽉 찼어요."),
    ];

    readonly record struct OwedAnswer(double Due, Hero Resident, Player Asker);

    readonly Queue<OwedAnswer> owed = [];
    readonly Pulse talk = new(Pause, FirstAfter), reply = new(TimeToThink);
    readonly Queue<(Hero Speaker, Words Line)> lines = [];
    int answers;

    TalkSoFar SoFar => Realm.Of<TalkSoFar>();

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is Deed.Whispered whisper) owed.Enqueue(new(Realm.World.Now + TimeToAnswer, Realm.FindHero(whisper.HeroId), hero.Player));
    }

    public override void Service()
    {
        while (owed.TryPeek(out var answer) && answer.Due <= Realm.World.Now) Answer(owed.Dequeue());
        if (talk.IsDue(Realm.World)) BeginTalk();
        if (lines.Count == 0 || !reply.IsDue(Realm.World)) return;
        var (speaker, line) = lines.Dequeue();
        foreach (var player in Realm.PlayersInWorld()) Chats.Deliver(player, Remark(speaker, line, player.Account.LanguageId));
    }

    /// <summary>Two take turns. A new realm's first topic depends on the day.</summary>
    void BeginTalk()
    {
        int topic = (SoFar.Topic + 1 ?? Realm.Now.DayOfYear * 7) % Remarks.All.Length;
        SoFar.Topic = topic;
        var present = Realm.World.Residents.FindAll(resident => resident.Place != null);
        int first = SoFar.Talks++ * 5;
        foreach (var (i, line) in Remarks.All[topic].Index()) lines.Enqueue((present[(first + i % 2) % present.Count].Hero, line));
    }

    SEBChatEventBody Remark(Hero speaker, Words remark, int language)
    {
        string text = remark.In(language);
        int place = text.IndexOf("{0}", StringComparison.Ordinal);
        if (place < 0) return Chats.LineOf(speaker, ChatType.World, text);
        var gear = speaker.Worn.ElementAt(SoFar.Talks % speaker.Worn.Count());
        string name = Realm.Data.Texts.All[Realm.Data.Gear(gear.gearId).nameKey].In(language);
        return Chats.LineOf(speaker, ChatType.World, text.Replace("{0}", $"<color=#{GearRank.ColorOf(gear.grade)}FF>[{name}]</color>"),
            new PDChatItem { type = PDChatItem.kType_Gear, position = place, accountHeroGearId = gear.id });
    }

    void Answer(OwedAnswer answer)
    {
        if (answer.Asker is not { Hero: { } asker } player) return;
        var line = Chats.LineOf(answer.Resident, ChatType.Whisper, Answers[answers++ % Answers.Length].In(player.Account.LanguageId));
        (line.targetAccountHeroId, line.targetNicName) = (asker.Id, asker.Self.name);
        Chats.Deliver(player, line);
    }
}
