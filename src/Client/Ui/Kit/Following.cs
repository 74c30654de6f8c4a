namespace Zererizoz.Client;

/// <summary>
/// What a window shows of the hero follows him. It is looked at in every frame in which it is in view, and drawn anew once it has changed,
/// whichever message did that; so no window writes such a value down, and none has to be told.
/// <code>
/// power.Follow(() => Hero.BattlePower, now => Say("A03_TXT_002", now));
/// this.Follow(() => Hero.BagMark, Refresh);
/// </code>
/// </summary>
public static class Following
{
    /// <summary>Lets a text say something of the hero, in place of what it has said so far.</summary>
    /// <param name="look">several values come as a tuple.</param>
    public static void Follow<T>(this Text text, Func<T> look, Func<T, string> say)
    {
        var follower = text.Get<Follower>();
        if (follower == null) follower = text.Object.Add<Follower>();
        follower.Begin(look, now => text.Content = say(now), isDrawn: false);
    }

    /// <summary>For what no text says by itself, such as a list of the hero's things. The page fills itself when it is shown.</summary>
    /// <param name="look">costs little, and makes nothing new.</param>
    public static void Follow<T>(this Behaviour page, Func<T> look, Action draw) => page.Object.Add<Follower>().Begin(look, _ => draw(), isDrawn: true);
}

/// <inheritdoc cref="Following"/>
sealed partial class Follower : Behaviour
{
    /// <summary>Null in a copy, until it is told whom to follow.</summary>
    Action follow;

    /// <param name="isDrawn">whoever follows has drawn by himself what there is at first.</param>
    public void Begin<T>(Func<T> look, Action<T> draw, bool isDrawn)
    {
        (bool hasLooked, T last) = (false, default);
        follow = () =>
        {
            T now = look();
            if (hasLooked && EqualityComparer<T>.Default.Equals(now, last)) return;
            bool isNews = hasLooked || !isDrawn;
            (hasLooked, last) = (true, now);
            if (isNews) draw(now);
        };
        Look();
    }

    protected override void LateFrame() => Look();

    internal void Look()
    {
        if (Hero != null) follow?.Invoke();
    }
}
