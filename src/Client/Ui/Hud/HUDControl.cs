/*
 * Fills the plate over a hero's head and switches off the lines that have nothing to show. SetHUD
 * sets name, tradition, fame, guild, title, ribbon and buff in one call, handing the harder ones
 * to SetTitle, SetClass and SetBuff; SetClass can also be called alone to change just the ribbon.
 * The two fixed texts for automatic running and battle come from InitString, which Start calls.
 * Size and fading are handled in Recede and GiveWay, which use the look, nameLine and Object of
 * this same plate.
 */
namespace Zererizoz.Client;

/// <summary>The plate over a hero's head: his name, and line by line whatever else he has to show.</summary>
public sealed partial class HUDControl : Behaviour
{
    /// <summary>
    /// Title ids count from 1: those below 6 have no brackets, and those from 19 on take the second
    /// row of gradients.
    /// </summary>
    internal const int FirstWithBrackets = 6, FirstHighTitle = 19;

    static readonly (Color Start, Color End)
        Silver = (new(255, 252, 255), new(202, 198, 198)), Yellow = (new(255, 252, 5), new(255, 174, 0)),
        Green = (new(237, 255, 42), new(116, 229, 33)), Blue = (new(169, 241, 238), new(15, 213, 255)),
        Violet = (new(253, 219, 255), new(246, 0, 255)), Orange = (new(255, 217, 66), new(255, 108, 0));

    /// <summary>Achievement titles take these in turn, the high ones the second row.</summary>
    static readonly (Color Start, Color End)[]
        TitleGradients = [Silver, Green, Blue, Violet, Orange],
        TitleGradients2 = [Yellow, Green, Blue, Orange, Violet];

    /// <summary>
    /// Frame names a sprite in the bundle "gui_game", and Width is the room the ribbon asks of the
    /// layout.
    /// </summary>
    readonly record struct ClassMark(string TextKey, Color Color, string Frame, float Width);

    /// <summary>
    /// The keys are what SetClass accepts. SetHUD picks from the same names, so a key changed here
    /// must change there too.
    /// </summary>
    static readonly Dictionary<string, ClassMark> ClassMarks = new()
    {
        ["GM"] = new("A02_TXT_138", new(109, 60, 30), "frm_title_01", 109),
        ["ArenaWinner"] = new("A02_TXT_139", new(103, 26, 19), "frm_title_02", 133),
        ["TournamentArenaWinner"] = new("A02_TXT_220", new(47, 7, 66), "frm_title_03", 133),
        ["ArenaUnifiedWinner"] = new("A02_TXT_221", new(47, 7, 66), "frm_title_04", 133),
    };

    [Child(".")] CanvasGroup look;
    /// <summary>
    /// Its area also serves LiesOver as the measure of the whole plate when plates cover one
    /// another.
    /// </summary>
    [Child("Titles")] Rectangle nameLine;
    [Child("Titles/TextName")] Text name;
    [Child("Titles/TextName/Image1")] Image tradition;
    [Child("Titles/Fame/TextFame")] Text fame;
    [Child("GuildName")] Text guild;
    [Child("AchieveTitle")] SceneObject title;
    [Child("AchieveTitle/Text")] Text titleText;
    [Child("AchieveTitle/Text")] Gradient titleColors;
    [Child("AchieveTitle/LeftBracket")] Image leftBracket;
    [Child("AchieveTitle/RightBracket")] Image rightBracket;
    [Child("Class")] Image classFrame;
    [Child("Class")] LayoutElement classSize;
    [Child("Class/Text")] Text classText;
    [Child("Buff")] SceneObject buff;
    [Child("Buff/Image/Text")] Text buffText;
    [Child("AutoRun/Text")] Text autoRunText;
    [Child("AutoBattle")] SceneObject autoBattle;
    [Child("AutoBattle/Text")] Text autoBattleText;

    /// <summary>The player has touched the mark of the automatic battle.</summary>
    public readonly Signal OnClickedHud = new();

    protected override void Start() => InitString();

    public void InitString() => (autoRunText.Content, autoBattleText.Content) = (Config.Dic["A02_TXT_014"], Config.Dic["A02_TXT_015"]);

    public void OpenGameSettingPopup()
    {
        // A touch counts only while the mark is really visible, its parents included.
        if (autoBattle.IsActiveInTree) OnClickedHud.Raise();
    }

    /// <param name="heroName">in its colour already.</param>
    /// <param name="buffId">the full moon's buff; 0 for none.</param>
    public void SetHUD(string heroName, int fameId, string fameTitle, int traditionId, string guildName, int achieveId, string achieveTitle,
        bool isGM, bool isArenaWinner, bool isTournamentArenaWinner, int buffId)
    {
        name.Content = heroName;
        Show(tradition, Config.LoadBundleAsset<Sprite>("gui_transmission", $"ico_transmission_{traditionId:00}"));
        Show(fame, fameId < 1 ? null : $"[{fameTitle}]");
        Show(guild, guildName);
        SetTitle(achieveId, achieveTitle);
        // An arena title goes before the game master's ribbon: isGM matters only when both winner
        // flags are false. Both flags together give the unified title, not one of the two.
        SetClass((isArenaWinner, isTournamentArenaWinner) switch
        {
            (true, true) => "ArenaUnifiedWinner",
            (true, false) => "ArenaWinner",
            (false, true) => "TournamentArenaWinner",
            _ => isGM ? "GM" : "",
        });
        SetBuff(buffId == 0 ? null : Config.FullMoonBuffList.Find(buffId));
    }

    /// <summary>
    /// Needs an id of at least 1, as 0 would give the index -1; SetTitle returns before that. Id 7
    /// gives 6 % 5 = 1, Green. Id 19 gives 18 % 5 = 3, Orange in the second row, while
    /// ColorsInWindows starts that row anew and gives Yellow.
    /// </summary>
    static (Color Start, Color End) ColorsOfTitle(int achieveId) =>
        (achieveId < FirstHighTitle ? TitleGradients : TitleGradients2)[(achieveId - 1) % TitleGradients.Length];

    /// <summary>In windows, the high titles begin with the first of their colours.</summary>
    internal static (Color Start, Color End) ColorsInWindows(int achieveId) =>
        achieveId < FirstHighTitle ? ColorsOfTitle(achieveId) : TitleGradients2[(achieveId - FirstHighTitle) % TitleGradients2.Length];

    void SetTitle(int achieveId, string text)
    {
        title.Active = achieveId > 0;
        if (!title.Active) return;
        titleText.Content = text;
        (titleColors.StartColor, titleColors.EndColor) = ColorsOfTitle(achieveId);

        if (achieveId < FirstWithBrackets) leftBracket.Object.Active = rightBracket.Object.Active = false;
        else if (Config.LoadBundleAsset<Sprite>("gui_achievement", $"ico_achpatten_{achieveId:00}") is { } pattern)
        {
            Show(leftBracket, pattern);
            Show(rightBracket, pattern);
        }
    }

    /// <summary>The ribbon of a game master or a champion. A name that has none takes it off.</summary>
    public void SetClass(string className)
    {
        // A null name is looked up as "", since a dictionary throws on a null key. An unknown name
        // ends here too and hides the ribbon.
        if (!ClassMarks.TryGetValue(className ?? "", out var mark))
        {
            classFrame.Object.Active = false;
            return;
        }
        (classText.Content, classText.Color) = (Config.Dic[mark.TextKey], mark.Color);
        classSize.PreferredWidth = mark.Width;
        Show(classFrame, Config.LoadBundleAsset<Sprite>("gui_game", mark.Frame));
    }

    /// <summary>
    /// Null means no buff and hides the line. The colour is written into the text as a rich text
    /// tag, so moon.Color must be in a form that such a tag takes.
    /// </summary>
    void SetBuff(FullMoonBuff moon)
    {
        buff.Active = moon != null;
        if (moon != null) buffText.Content = $"<color={moon.Color}>{moon.Name}</color>";
    }

    /// <summary>
    /// Shows the image whatever the sprite is, unlike the overload for text, which hides an empty
    /// line. A caller that wants no image must switch it off itself.
    /// </summary>
    static void Show(Image image, Sprite sprite) => (image.Sprite, image.Object.Active) = (sprite, true);

    /// <summary>An empty line leaves no gap.</summary>
    static void Show(Text line, string text) => (line.Content, line.Object.Active) = (text ?? "", !string.IsNullOrEmpty(text));
}
