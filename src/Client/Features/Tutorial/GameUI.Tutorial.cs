namespace Zererizoz.Client;

/// <summary>At six points of the story somebody shows the player something new, button by button.</summary>
public sealed partial class GameUI
{
    static readonly Window<TutorialControl> TutorialWindow = new("gui_tutorial", "PanelPopupTutorial")
    {
        IsOnTop = true, CloseButtons = [], Closed = ui => ui.IsExchangeShopTutorialOver |= IsAtExchangeShopTutorial,
    };

    /// <summary>The player has been shown how to sell to others, or hasn't come that far.</summary>
    internal bool IsExchangeShopTutorialOver = true;

    public WelcomeScreen WelcomeScreen { get; } = new();

    public TutorialControl TutorialPopup => Find(TutorialWindow);

    /// <summary>Begins what fits the main quest: a tutorial, or else a talk.</summary>
    public void OpenTutorial()
    {
        if (!CheckTutorial())
        {
            OpenNpcTalkPopup();
            return;
        }
        if (HasHero(out var control)) control.StopAutoQuest();
        OpenQuestTutorial();
    }

    /// <returns>whether the main quest is one at which a tutorial begins.</returns>
    public bool CheckTutorial()
    {
        if (Hero.MainQuest == null) return false;
        if (IsAtExchangeShopTutorial) IsExchangeShopTutorialOver = false;
        return TutorialControl.Due != null;
    }

    static bool IsAtExchangeShopTutorial => Hero.MainQuestId == TutorialControl.QuestOf(TutorialType.ExchangeShop);

    public void OpenQuestTutorial()
    {
        if (TutorialPopup != null) return;
        Log.Info("PanelPopupTutorial");
        // Without its window there is nothing to learn, and the story goes on.
        if (!Open(TutorialWindow, BeginTutorial)) OpenNpcTalkPopup();
    }

    void BeginTutorial(TutorialControl tutorial)
    {
        tutorial.Object.MoveFirst();
        tutorial.OpenGachaPopupEvent.On(this, OpenGachaMarketPopup);
        tutorial.OpenRefineryPopupEvent.On(this, OpenRefineryPopup);
        tutorial.OpenCharacterPopupEvent.On(this, OpenCharacterPopup);
        tutorial.CloseCharacterPopupEvent.On(this, OnCloseCharacterPopup);
        tutorial.EnchantMountEvent.On(this, OnEnchantMountHandler);
        tutorial.SelectConstellationEvent.On(this, TutorialSelectConstellation);
        tutorial.AcquireConstellationEvent.On(this, OnAcquireConstellationHandler);
        tutorial.CloseGachaPopupEvent.On(this, OnCloseGachaMarketPopup);
        tutorial.CloseRefineryPopupEvent.On(this, OnCloseRefineryPopup);
        tutorial.ShortCutRefineryEvent.On(this, ShortCutRefinery);
        tutorial.EnchantGearEvent.On(this, Requests.SendEnchantGear);
        tutorial.ComposeGearEvent.On(this, Requests.SendComposeGear);
        tutorial.TutorialCompleteEvent.On(this, CloseQuestTutorial);
        tutorial.TutorialCompleteEvent.On(this, OpenNpcTalkPopup);
        tutorial.ToastingEvent.On(this, DisplayToastMessage);
        tutorial.GachaTutorialScenarioEvent.On(this, GachaTutorialScenario);
        tutorial.OpenExchangeShopEvent.On(this, OpenExchangeShopPopup);
        tutorial.StartTutorial();
    }

    public void CloseQuestTutorial() => Close(TutorialWindow);

    // --- What a tutorial does in the windows ---

    public void TutorialSelectConstellation()
    {
        if (CharacterPopup != null) CharacterPopup.TutorialSelectConstellation();
    }

    /// <summary>Closes a window as the player would.</summary>
    public void CloseCallPopup(SceneObject caller) => caller.Need<Button>("PopupBackground/ButtonClose").Press();

    // --- Called by name only ---

    public void OpenStartAdventurePopup() => WelcomeScreen.OpenStartAdventurePopup();
    public void CloseStartAdventurePopup() => WelcomeScreen.CloseStartAdventurePopup();

    static readonly Window<SceneObject> SkillTutorialWindow = new("gui_tutorial", "PanelPopupTutorial2") { IsOnTop = true, CloseButtons = [] };

    /// <summary>The player drags the copy of a skill's button, and may choose another skill for that slot.</summary>
    /// <param name="isOverlap">the quest's tutorial follows.</param>
    public void OpenSkillTutorial(bool isOverlap)
    {
        const int slot = 1;
        HudMenus.CloseBottomMenu();
        Open(SkillTutorialWindow, overlay =>
        {
            var button = overlay.Need($"ButtonSkill{slot}");
            var picture = button.Need<Image>("Image");
            (picture.Sprite, picture.Enabled) = (SkillBar.PictureOf(slot), true);
            overlay.Need<Text>("ImageDesc/TextDesc").Content = Say("A02_TXT_090");
            button.Need<Text>("ImageArrow/TextDrag").Content = Say("A02_TXT_091");
            overlay.Get<PointerTrigger>().Dragged.On(this, _ =>
            {
                if (App.Ui.Selected != button) return;
                Close(SkillTutorialWindow);
                SkillBar.OpenSkillPopupAtOnce(slot);
                if (isOverlap) OpenQuestTutorial();
            });
        });
    }

    /// <returns>the hero's level from which on he can use his skill at that place of the list.</returns>
    public int GetSkillRequireLevel(int index) => Hero.AccountHeroSkillList[index].HeroSkill.RequiredHeroLevel;

    /// <summary>Leads through a first draw, from the prize list to the bag.</summary>
    public void GachaTutorialScenario(int phase) => TellDraws(window =>
    {
        switch (phase)
        {
            case 0: window.OnPickItem(); break;
            case 1: window.OnPick1xItem(); break;
            case 2: WhenOpen(TutorialWindow, tutorial => window.TurnOverCardFromOut(tutorial.Find("ImageItem"), tutorial.UniqueProduct)); break;
            case 3: window.ClosePopupItemBox(); break;
            case 4: window.DisplayMenuPage(PopupGachaShopControl.WarehouseTab); break;
            case 5: Requests.SendPickWarehouseWithdrawItem(window.GetSelectedInventorySlotCount(), 0); break;
            case 6:
                PopupCode = 0;
                CloseGachaMarketPopup();
                break;
        }
    });

    public void UpdateGachaTutorial() => WhenOpen(TutorialWindow, tutorial => tutorial.UpdateGacha());
}
