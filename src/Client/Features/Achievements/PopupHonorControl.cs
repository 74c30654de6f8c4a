namespace Zererizoz.Client;

/// <summary>The hero's standing, the classes of fame, and the trophies that honor symbols enchant.</summary>
public sealed partial class PopupHonorControl : Behaviour
{
    const int ClassesTab = 0, TrophiesTab = 1;

    public readonly Signal SendAcquireFameEvent = new();

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("PopupBackground/Section0/CharacterModel")] ModelView model;
    [Child("PopupBackground/Section0/TextInfo/TextRanking/Text")] Text ranking;
    [Child("PopupBackground/Section0/TextInfo/TextHonor/Text")] Text title;
    [Child("PopupBackground/Section0/TextInfo/TextHonorPoint/Text")] Text points;
    [Child("PopupBackground/Section0/TextInfo/TextWin/Text")] Text victories;
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<SymbolCaution> caution = new("gui_honor", "CautionPopup");

    static FameTrophies Trophies => Hero.FameTrophies;

    public void EntryAction()
    {
        tabs.Page<FameClassesPage>(ClassesTab, "gui_honor", "Classes", shown: page => page.ShowOwn());
        tabs.Page<TrophyPage>(TrophiesTab, "gui_achievement", "Trophies", PrepareTrophies, page => page.ShowUnderWay());
        model.ShowHero(HeroLook.Of(Hero));
        DisplayHonor();
        tabs.Show(ClassesTab);
    }

    public void UpdateAcquireFame()
    {
        DisplayHonor();
        tabs.Show(tabs.Current);
        tabs.Made<FameClassesPage>().ShowGranted();
    }

    public void DisplayHonor()
    {
        ranking.Content = FieldOfHonor.IsRanked ? Say("A14_TXT_002", $"{Hero.FieldOfHonorRanking:n0}") : Say("A09_TXT_091");
        (title.Content, points.Content) = (Config.FameList.Find(Hero.FameId)?.Title ?? "", $"{Hero.FamePoint:n0}");
        victories.Content = $"{Hero.CurrentFieldOfHonorSuccessiveVictories:n0}";
        tabs[TrophiesTab].IsInteractable = Trophies.IsOpen;
        tabs.SetNotice(TrophiesTab, Trophies.CanEnchantForFree && Trophies.CheckHonorSymbolcount());
    }

    // --- Trophies ---

    void PrepareTrophies(TrophyPage page)
    {
        page.Init(Trophies, Pictures.Item(Config.GameConfig.FameTrophyEnchantItemId), dialogs);
        page.Drawn.On(this, next => page.ShowCost(next == null ? "" : SymbolLine(next.Cost)));
        page.EnchantPressed.On(this, next => SendFameTrophyEnchant(page, next.Cost));
    }

    static string SymbolLine(int needed)
    {
        int held = Trophies.Symbols + Trophies.Replacements;
        return Say("A09_TXT_053", Dye.RedIf(Trophies.UsableSymbols + Trophies.Replacements < needed, $"{held:n0}"), needed);
    }

    void SendFameTrophyEnchant(TrophyPage page, int needed)
    {
        if (GameUI.MustWaitFor(ClientCommandName.kCommand_EnchantFameTrophy) || !page.CanPayFee(Ui.OnCloseHonorPopup)) return;
        int usable = Math.Min(Trophies.UsableSymbols, needed);
        bool isWarned = Trophies.Begun.Count > 0 && caution.Made is { IsSkipped: true };
        if (Trophies.Symbols + Trophies.Replacements < needed) Ui.OpenGetWayPopup(ShortageItem.HonorSymbol, Ui.OnCloseHonorPopup);
        else if (usable + Trophies.Replacements < needed) OpenCautionPopup().TellLimit(FameTrophies.SymbolsADay);
        else if (usable < needed && !isWarned) OpenCautionPopup().AskForReplacements(OpenUseDiaPopup);
        else OpenUseDiaPopup();

        void OpenUseDiaPopup() => page.AskForFee(() => Requests.SendFameTrophyEnchant(usable));
    }

    SymbolCaution OpenCautionPopup() => caution.Show(dialogs);

    public void UpdateTrophyImageCoroutine(int trophyId)
    {
        DisplayHonor();
        tabs.Tell<TrophyPage>(page => page.ShowEnchanted(trophyId));
    }

    // --- Called by name only ---

    /// <summary>Enchants with so many honor symbols, without the question about the fee.</summary>
    public void SendFameTrophyEnchantByUniqueItem(int itemCount)
    {
        caution.Hide();
        Requests.SendFameTrophyEnchant(itemCount);
    }
}

/// <summary>The day's honor symbols don't reach: grand ones would make up the rest, or nothing can.</summary>
public sealed partial class SymbolCaution : ClosableDialog
{
    [Child("PopupBackground/ImageBg/Text")] Text message;
    [Child("PopupBackground/ImageBg/Toggle")] Toggle skip;
    [Child("PopupBackground/Buttons/Button0")] Button yes;
    [Child("PopupBackground/Buttons/Button1")] Button no;

    /// <summary>The player doesn't want to be asked about grand symbols again.</summary>
    public bool IsSkipped => skip.IsOn;

    public void TellLimit(int symbolsADay) => Show(Dye.Red(Say("A13_TXT_064", symbolsADay)), null);

    public void AskForReplacements(Action agreed) => Show(Say("A13_TXT_062"), agreed);

    void Show(string text, Action agreed)
    {
        message.Content = text;
        skip.Object.Active = no.Object.Active = agreed != null;
        yes.Does(Hide);
        no.Does(Hide);
        if (agreed != null) yes.Clicked.On(yes, agreed);
    }
}

/// <summary>The classes of fame, five at a time, with what the hero's own gives and what another would.</summary>
public sealed partial class FameClassesPage : Behaviour
{
    const int PerPage = 5;

    [Child("Section1/HonorClass")] Rows icons;
    [Child("Section1/ButtonLeft")] Button back;
    [Child("Section1/ButtonRight")] Button forth;
    [Child("Section2/StatGroup")] Rows ownBuffs;
    [Child("Section2/TextNone")] SceneObject noClass;
    [Child("Section3/Text")] Text banner;
    [Child("Section3/TextNone")] SceneObject atTheTop;
    [Child("Section3/StatGroup")] Rows otherBuffs;
    [Child("Section3/TextNextRank/Text")] Text required;
    [Child("Section3/ButtonHonor")] Button acquire;
    [Child("Section3/ButtonHonor/ContentsNoticeMark")] SceneObject mark;

    int pageIndex, chosenId, grantedId;

    protected override void Wake()
    {
        back.Does(() => MovePage(pageIndex - 1));
        forth.Does(() => MovePage(pageIndex + 1));
        acquire.Does(SendAcquireFame);
    }

    public void ShowOwn()
    {
        ownBuffs.Show(Config.FameList.Find(Hero.FameId)?.FameBuffList ?? []);
        (noClass.Active, pageIndex) = (Hero.FameId < 1, (Hero.FameId - 1) / PerPage);
        SelectHonorClass(Hero.FameId);
    }

    /// <summary>The class that has just been taken shines.</summary>
    public void ShowGranted()
    {
        grantedId = Hero.FameId;
        ShowOwn();
    }

    void MovePage(int page)
    {
        int last = (Config.FameList.Count - 1) / PerPage;
        pageIndex = Math.Clamp(page, 0, last);
        (back.IsInteractable, forth.IsInteractable) = (pageIndex > 0, pageIndex < last);
        icons.Show(Config.FameList.Skip(pageIndex * PerPage).Take(PerPage), (SceneObject icon, Fame fame) =>
        {
            icon.Need<Image>("ImageRank").Sprite = Config.LoadBundleAsset<Sprite>("gui_honor", $"ico_honor_{fame.FameId:D2}");
            icon.Need<Text>("Text").Content = fame.Title;
            (icon.Need("ImageLock").Active, icon.Need("fx_honor").Active) = (fame.FameId > Hero.FameId, fame.FameId == grantedId);
            icon.Need("ImageSelect").Active = fame.FameId == chosenId;
            icon.Need("ContentsNoticeMark").Active = fame.FameId == Hero.FameId && GameUI.CheckAcquirableFame(Hero);
            icon.Get<Button>().Does(() => SelectHonorClass(fame.FameId));
        });
    }

    /// <summary>The hero's own class stands for the one after it.</summary>
    void SelectHonorClass(int fameId)
    {
        bool isOwn = (chosenId = fameId) == Hero.FameId;
        var shown = Config.FameList.Find(isOwn ? fameId + 1 : fameId);
        MovePage(pageIndex);
        (banner.Content, required.Content) = (Say(isOwn ? "A14_TXT_014" : "A14_TXT_026"), $"{shown?.Point:n0}");
        otherBuffs.Show(shown?.FameBuffList ?? []);
        (required.Object.Parent.Active, atTheTop.Active) = (shown != null, shown == null);
        (acquire.Object.Active, mark.Active) = (shown != null && (isOwn || (Hero.FameId, fameId) == (0, 1)), GameUI.CheckAcquirableFame(Hero));
    }

    void SendAcquireFame()
    {
        if (Hero.FamePoint >= Config.FameList.Find(Hero.FameId + 1)?.Point) Object.GetInParents<PopupHonorControl>().SendAcquireFameEvent.Raise();
        else Ui.Tell("A14_TXT_028");
    }
}
