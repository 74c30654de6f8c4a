using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a toast looks like. Types without a look of their own share one, and <see cref="Gain"/> has its own at the top only.</summary>
public enum ToastType { Normal = 0, Gain = 1, Skill = 2, Exp = 4, BattlePower = 5, SetOption = 6, Story = 7 }

/// <summary>Shows short messages: one after the other at each place, a burst of them below or above each other.</summary>
public sealed partial class ToastControl : Behaviour
{
    internal const float ReadingTime = 1.2f;
    const float SpawnInterval = 0.15f, CountResetTime = 1;
    const int MostToasts = 10, MostRefusals = 12;
    const float WidestLine = 1040, PlatePadding = 56, LeastMargins = 10, PlateMargins = 20;

    /// <summary>What the story says in a fight has room beside the potions, so that neither the hero nor his foes stand behind it.</summary>
    const float WidestBesidePotions = 860;

    /// <summary>In a film there are no buttons, and the story speaks below where it does otherwise.</summary>
    const float LowerInFilms = 205;

    /// <summary>A whole burst from the middle of the screen ends above the buttons at the bottom.</summary>
    const float OneLineHeight = 42;

    const string Common = "gui_toast:Toast01", Gain = "gui_toast:ToastGain";

    /// <param name="Lasts">whether it still stands, however long it has waited; null if it goes after the usual time.</param>
    readonly record struct Toast(string message, ToastType type, Func<bool> Lasts);

    sealed class Place(float start, int direction)
    {
        public readonly float Start = start; // from the middle, as a part of the screen's height
        public readonly int Direction = direction; // in which the burst grows
        public readonly Queue<Toast> Waiting = [];
        public int Count; // in this burst
        public float Growth; // what its toasts have taken for further lines
        public float LastTime;
        public int Refusals; // how often the next toast has found the screen full, and when it tries again
        public float NextTry;
    }

    /// <summary>By <see cref="GameUI.ToastPosition"/>.</summary>
    readonly Place[] places = [new(0.25f, -1), new(0, -1), new(-0.25f, 1), new(-0.25f, 1), new(0, -1)];

    [Child("../../Canvas")] SceneObject mainCanvas;
    [Child("../../Canvas/PanelCharacterInfo/TextBattlePower")] Rectangle battlePower;
    [Child("../../Canvas/PanelCharacterInfo/TextBattlePower")] TweenPlayer battlePowerTween;

    ObjectPoolManager pools;

    protected override void Wake()
    {
        pools = Object.Add<ObjectPoolManager>();
        pools.AddObjectPoolByAssetBundle("gui_toast", 2);
        pools.container.SetParent(Object, keepPlacement: false);
    }

    /// <summary>A toast begins to wait for its turn.</summary>
    public event Action<string, ToastType> Dispatched;

    /// <inheritdoc cref="GameUI.TellStory"/>
    public void DispatchToast(string message, ToastType type, GameUI.ToastPosition position, Func<bool> lasts = null)
    {
        places[(int)position].Waiting.Enqueue(new(message, type, lasts));
        Dispatched?.Invoke(message, type);
    }

    /// <summary>What is on the screen stays until its time is over.</summary>
    public void ClearToastQueue(GameUI.ToastPosition position) => places[(int)position].Waiting.Clear();

    /// <summary>Whether something is said in the middle of the screen.</summary>
    public bool IsMiddleTaken => IsTaken(places[(int)GameUI.ToastPosition.Center]) || IsTaken(Powers);

    /// <summary>News, a result or a question: the change of battle power would lie on it, and waits.</summary>
    static bool IsPlayerReading => Ui.IsNewsShown || ModalPanel.Instance().IsOpen || Ui.IsRunInFront
        || SceneObject.All<QuestionDialog>().Exists(question => question.IsActiveInTree);

    static bool IsTaken(Place place) => place.Waiting.Count > 0 || Clock.Now < place.LastTime + ReadingTime;

    Place Powers => places[(int)GameUI.ToastPosition.BattlePower];

    protected override void Frame()
    {
        MakeWay();
        foreach (var place in places)
        {
            if (place == Powers && place.Waiting.Count > 0 && IsPlayerReading) continue;
            if (place.Waiting.Count > 0 && Clock.Now > place.LastTime + SpawnInterval && Clock.Now >= place.NextTry && place.Count < MostToasts
                && NewToast(place, place.Waiting.Peek())) place.Waiting.Dequeue();
            if (Clock.Now > place.LastTime + CountResetTime) (place.Count, place.Growth) = (0, 0);
        }
    }

    /// <returns>false if the toast must wait for others to go.</returns>
    bool NewToast(Place place, Toast toast)
    {
        // The HUD's number into which it flies is away.
        if (toast.type == ToastType.BattlePower && IsFilmOn || toast.Lasts?.Invoke() == false) return true;
        bool isGain = toast.type == ToastType.Gain && place == places[(int)GameUI.ToastPosition.Top];
        string key = isGain ? Gain : KeyOf(toast.type);
        var o = pools.PopObject(key);
        if (o == null) return true;
        Ui.KeepToastsInFront();
        bool isExp = toast.type == ToastType.Exp;
        o.SetParent(isExp ? mainCanvas : Object, keepPlacement: false);
        if (isExp) o.MoveFirst();
        PutAt(o, place, isExp ? 1 : place.Count);
        Write(o, toast);
        float growth = place.Growth;
        if (toast.type == ToastType.Story && IsFilmOn) o.Rectangle.AnchoredPosition -= LowerInFilms * Vector3.UnitY;
        if (!isExp) MakeRoom(o, place, WidestOf(toast.type));
        // The battle power counts already.
        if (!FindRoom(o, toast.type, place.Direction, canWait: place.Refusals < MostRefusals && toast.type != ToastType.BattlePower))
        {
            pools.PushObject(key, o);
            (place.Growth, place.Refusals, place.NextTry) = (growth, place.Refusals + 1, Clock.Now + SpawnInterval);
            return false;
        }
        (place.LastTime, place.Refusals) = (Clock.Now, 0);
        place.Count++;
        float seconds = toast.type switch { ToastType.Exp => 1, ToastType.BattlePower => 3, ToastType.SetOption => 2, ToastType.Story => 5, _ => ReadingTime };
        Run(TakeAway(key, o, toast.Lasts == null ? Wait.Seconds(seconds) : Wait.While(toast.Lasts)));
        return true;
    }

    static bool IsFilmOn => !Ui.UICamera1.Enabled;

    static float WidestOf(ToastType type) => type == ToastType.Story && !IsFilmOn ? WidestBesidePotions : WidestLine;

    string KeyOf(ToastType type)
    {
        string key = $"gui_toast:Toast{(int)type:00}";
        return pools.ContainsKey(key) ? key : Common;
    }

    /// <param name="steps">how many toasts stand between this one and the place.</param>
    static void PutAt(SceneObject o, Place place, int steps)
    {
        (o.LocalScale, o.LocalAngles) = (Vector3.One, Vector3.Zero);
        if (WrappingText(o) != null) o.Rectangle.Height = OneLineHeight;
        o.Rectangle.AnchoredPosition = new(0, place.Start * o.Rectangle.Canvas.Height + place.Direction * steps * o.Rectangle.Height, 0);
    }

    /// <returns>null for the toasts that have a layout of their own.</returns>
    static Text WrappingText(SceneObject o) => o.Find<Text>("Plate/Text") is { Wraps: true } text ? text : null;

    /// <summary>A long text breaks into lines. Its plate grows the way the burst goes, and pushes the later toasts on.</summary>
    static void MakeRoom(SceneObject o, Place place, float widest)
    {
        float growth = 0;
        if (WrappingText(o) is { } text)
        {
            text.Get<LayoutElement>().PreferredWidth = text.Rectangle.Width = MathF.Min(MathF.Ceiling(text.PreferredWidth), widest);
            if (text.PreferredHeight + LeastMargins > OneLineHeight) growth = text.PreferredHeight + PlateMargins - OneLineHeight;
            o.Rectangle.Height += growth;
        }
        o.Rectangle.AnchoredPosition += Vector3.UnitY * place.Direction * (place.Growth + growth / 2);
        place.Growth += growth;
    }

    bool FindRoom(SceneObject o, ToastType type, int direction, bool canWait)
    {
        if (type == ToastType.BattlePower) o.LocalScale = new(BattlePowerToast.Swelling);
        float width = MathF.Min(o.GetInChildren<Text>().Max(text => text.PreferredWidth), WidestOf(type)) + PlatePadding;
        bool hasRoom = FindRoom(o, o.Child(0).Rectangle, width, direction, canWait);
        o.LocalScale = Vector3.One;
        return hasRoom;
    }

    void Write(SceneObject o, Toast toast)
    {
        if (toast.type == ToastType.SetOption)
        {
            if (toast.message.Split(',') is [var enchant, var grade, ..]) o.Get<SetOptionToast>().SetToast(int.Parse(enchant), int.Parse(grade));
            return;
        }
        o.GetInChildren<Text>()[0].Content = toast.message;
        if (toast.type != ToastType.BattlePower) return;
        var change = o.Get<BattlePowerToast>();
        change.OnEndSequence.Clear();
        change.OnEndSequence.On(this, battlePowerTween.Restart);
        change.SetToast(int.Parse(toast.message), Object.Rectangle.ToLocal(battlePower.ToScreen(battlePower.Area.Center)));
    }

    IEnumerator<Wait> TakeAway(string key, SceneObject o, Wait isRead)
    {
        yield return isRead;
        pools.PushObject(key, o);
    }
}
