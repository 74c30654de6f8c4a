namespace Zererizoz.Client;

/// <summary>What all cards write in the same way.</summary>
static class CardParts
{
    public const string Bundle = "gui_equipments", White = "FFFFFF", Red = "FF0000", Green = "74E521";

    public static Sprite Picture(string name) => Config.LoadBundleAsset<Sprite>(Bundle, name);

    /// <summary>Shows a line whose first child holds the value.</summary>
    public static void Write(Text line, string name, string value)
    {
        line.Object.Active = true;
        (line.Content, line.Object.Child(0).Get<Text>().Content) = (name, value);
    }

    /// <summary>What the hero lacks is red.</summary>
    public static void Require(Text line, string name, string value, bool isMet) =>
        Write(line, isMet ? name : Say("A03_TXT_211", Red, name), isMet ? value : Say("A03_TXT_211", Red, value));
}

/// <summary>A heading, and below it the lines of the last filling.</summary>
public sealed partial class CardBlock : Behaviour
{
    /// <summary>The template of its lines.</summary>
    [Setting] string line = "TextOpt";

    /// <summary>The separator that comes and goes with it.</summary>
    [Setting] SceneObject split;

    [Child("TextNo", Optional = true)] SceneObject note;
    [Child("Button", Optional = true)] Button button;

    readonly List<SceneObject> lines = [];

    public int Count => lines.Count;

    /// <summary>Begins a filling: the lines and the button of the one before are gone.</summary>
    /// <returns><paramref name="isShown"/>.</returns>
    public bool Begin(bool isShown = true, string title = null)
    {
        Object.Active = isShown;
        if (split != null) split.Active = isShown;
        if (title != null) Get<Text>().Content = title;
        foreach (var old in lines) old.Destroy();
        lines.Clear();
        if (note != null) note.Active = true;
        if (button != null) button.Object.Active = false;
        return isShown;
    }

    /// <param name="name">of the line's object.</param>
    public void Add(string name, string label, string value, string icon = null, string most = null)
    {
        var made = Object.AddCopy(CardParts.Bundle, line, name);
        lines.Add(made);
        CardParts.Write(made.Get<Text>(), label, value);
        if (icon != null) made.Need<Image>("Image").Sprite = CardParts.Picture(icon);
        if (most != null) made.Need<Text>("TextMax").Content = most;
        if (note != null) note.Active = false;
    }

    /// <summary>Shows the button beside the heading.</summary>
    public void Offer(string textKey, Action pressed)
    {
        button.Object.Active = true;
        button.Need<Text>("Text").Content = Say(textKey);
        button.Clicked.Clear();
        button.Clicked.On(this, pressed);
    }
}

/// <summary>The row of buttons at the foot of a card.</summary>
public sealed partial class CardButtons : Behaviour
{
    const float Room = 520, Gap = 12, Widest = 240;

    public void Show(IEnumerable<CardButton> buttons)
    {
        CardButton[] shown = [.. buttons.Where(button => button != null)];
        foreach (var old in Object.Children) old.Destroy();
        Object.Active = shown.Length > 0;
        foreach (var button in shown)
        {
            var made = Object.AddCopy(CardParts.Bundle, $"CardButton_{button.Tone}", button.Name);
            made.Rectangle.Width = Math.Min(Widest, (Room + Gap) / shown.Length - Gap);
            made.Need<Text>("Text").Content = button.Text;
            made.Get<Button>().Clicked.On(this, () => Object.GetInParents<InfoCard>().Leave(button.Pressed));
        }
    }
}

/// <summary>What a thing costs or yields, in one currency or two.</summary>
public sealed partial class CardPriceLine : Behaviour
{
    [Child("Text")] Text amount;
    [Child("Text/Image")] Image icon;
    [Child("TextWealth")] Text secondAmount;
    [Child("TextWealth/Image")] Image secondIcon;

    /// <summary>The hero can't pay that.</summary>
    public bool IsTooDear { get; private set; }

    /// <param name="own">what stands there unless the window says otherwise.</param>
    public void Show(CardOptions options, CardPrice own = null, int count = 1)
    {
        IsTooDear = false;
        var price = options.HidesPrice ? null : options.Price ?? own;
        Object.Active = price != null;
        if (price == null) return;
        Get<Text>().Content = price.Label;
        long total = price.Amount * (price.IsForEach ? count : 1);
        (amount.Content, icon.Sprite) = ($"{total:n0}", CardParts.Picture(price.Icon));
        IsTooDear = price.PaidWith?.Balance() < total;
        amount.Color = IsTooDear ? PriceTag.Short : secondAmount.Color;
        secondAmount.Object.Active = price.And != null;
        if (price.And is { } second) (secondAmount.Content, secondIcon.Sprite) = ($"{second.Amount:n0}", CardParts.Picture(second.Icon));
    }
}
