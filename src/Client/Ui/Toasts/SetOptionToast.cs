namespace Zererizoz.Client;

/// <summary>The toast that tells whether the bonuses of a gear set rose or fell: enchanting in its first line, grades in its second.</summary>
public sealed partial class SetOptionToast : Behaviour
{
    static readonly (Color Start, Color End) Up = (new(227, 255, 42), new(116, 229, 33)), Down = (new(255, 176, 5), new(255, 0, 0));

    [Child("Message")] Rectangle plate;
    [Child("Message/Text")] Text enchantText;
    [Child("Message/Text2")] Text gradeText;
    [Child("Message/Image")] Image enchantArrow;
    [Child("Message/Image2")] Image gradeArrow;

    /// <param name="enchant">0 hides the line, 1 tells of a rise, 2 of a fall; anything else leaves it.</param>
    /// <param name="grade">as <paramref name="enchant"/>.</param>
    public void SetToast(int enchant, int grade)
    {
        ShowLine(enchantText, enchantArrow, enchant, "A02_TXT_172", "A02_TXT_173");
        ShowLine(gradeText, gradeArrow, grade, "A02_TXT_174", "A02_TXT_175");
        FitPlate([.. new[] { enchantText, gradeText }.Where(line => line.Object.Active)]);
    }

    void FitPlate(Text[] lines)
    {
        const float lineHeight = 40, margins = 8, arrowWidth = 56;
        if (lines.Length == 0) return;
        plate.Width = lines.Max(line => MathF.Min(line.PreferredWidth, line.Rectangle.Width)) + arrowWidth;
        plate.Height = lines.Length * lineHeight + margins;
    }

    static void ShowLine(Text text, Image icon, int change, string upKey, string downKey)
    {
        if (change is < 0 or > 2) return;
        text.Object.Active = icon.Object.Active = change != 0;
        if (change == 0) return;
        text.Content = Say(change == 1 ? upKey : downKey);
        Dye(text, icon, isRise: change == 1);
    }

    /// <summary>Green with an arrow upwards, or red with one downwards.</summary>
    internal static void Dye(Text text, Image icon, bool isRise)
    {
        icon.Sprite = Config.LoadBundleAsset<Sprite>("gui_toast", isRise ? "ico_up" : "ico_down");
        var gradient = text.Get<Gradient>();
        if (gradient != null) (gradient.StartColor, gradient.EndColor) = isRise ? Up : Down;
    }
}
