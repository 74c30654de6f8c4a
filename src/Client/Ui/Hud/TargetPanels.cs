namespace Zererizoz.Client;

/// <summary>The two panels that show somebody else: whom the hero fights, and the friendly hero whom the player has touched.</summary>
public sealed partial class TargetPanels : HudBehaviour
{
    [Child("Canvas/PanelTouch")] PanelTouch touchPanel;
    [Child("Canvas/PanelGame/Target")] SceneObject target;
    [Child("Canvas/PanelGame/Target/TextName")] Text targetName;
    [Child("Canvas/PanelGame/Target/TextLevel")] Text targetLevel;
    [Child("Canvas/PanelGame/Target/Slider")] Slider targetHp;
    [Child("Canvas/PanelGame/TargetPlayer")] SceneObject targetPlayer;
    [Child("Canvas/PanelGame/TargetPlayer/ImageFaceBg/ImageFace")] Image targetPlayerFace;
    [Child("Canvas/PanelGame/TargetPlayer/TextName")] Text targetPlayerName;
    [Child("Canvas/PanelGame/TargetPlayer/TextLevel")] Text targetPlayerLevel;
    [Child("Canvas/PanelGame/TargetPlayer/SliderHp")] Slider targetPlayerHp;
    [Child("Canvas/PanelGame/TargetPlayer/SliderMp")] Slider targetPlayerMp;
    [Child("Canvas/PanelGame/TargetPlayer/ImageMenu")] SceneObject targetPlayerMenu;

    /// <summary>See <see cref="TargetKey"/>; 0 for none.</summary>
    long targetKey;

    /// <summary>The other hero in question: touched in the world, or looked at in detail.</summary>
    public AccountHero SelectedHero;

    /// <summary>The menu at the top right has made room for the friendly hero, and comes back after him.</summary>
    bool hasFoldedMenu;

    /// <summary>Monsters go by their ids, heroes by the negative of theirs.</summary>
    static long TargetKey(int heroId, long monsterId) => heroId < 1 ? monsterId : -heroId;

    protected override void Frame()
    {
        // He may have got away without a blow, as thieves do, and a fight that is over looks after no target any more.
        if (target.Active && (ShownTarget == null || Ui.IsRunInFront)) CloseTargetInfo();
        // The touch that sent him away may have been for the menu's own switch.
        if (!hasFoldedMenu || targetPlayer.Active || App.Input.Touches.Count > 0) return;
        hasFoldedMenu = false;
        Ui.HudMenus.UnfoldRightTopMenu();
    }

    static float Share(int left, int most) => (float)left / Math.Max(most, 1);

    // --- Whom the hero fights ---

    /// <param name="accountHeroId">0 for a monster.</param>
    public void OpenTargetInfo(int accountHeroId, long monsterInstanceId, string name, int level, int maxHp, int hp)
    {
        if (Ui.IsRunInFront) return; // it would lie on that, while the hero strikes on
        targetKey = TargetKey(accountHeroId, monsterInstanceId);
        (targetName.Content, targetLevel.Content, targetHp.Value) = (name, $"{level}", Share(hp, maxHp));
        target.Active = true;
    }

    /// <summary>Anybody's HP have changed. The panel follows if it shows him.</summary>
    public void UpdateTargetHp(int accountHeroId, long instanceId, int level, int hp, int maxHp)
    {
        if (!target.Active || TargetKey(accountHeroId, instanceId) != targetKey) return;
        (targetLevel.Content, targetHp.Value) = ($"{level}", Share(hp, maxHp));
        if (hp < 1) CloseTargetInfo();
    }

    /// <summary>Whom the panel shows, if he stands in the scene.</summary>
    public SceneObject ShownTarget
    {
        get
        {
            CObject shown = targetKey > 0
                ? InGameController.Inst?.FindMonster(targetKey)
                : InGameController.Inst?.FindHero((int)-targetKey);
            return shown == null ? null : shown.Object;
        }
    }

    public void CloseTargetInfo() => (targetKey, target.Active) = (0, false);

    public void CloseAll()
    {
        CloseTargetInfo();
        CloseTargetPlayerInfo();
    }

    // --- A friendly hero ---

    public void OpenTargetPlayerInfo(AccountHero accountHero)
    {
        SelectedHero = accountHero;
        CloseTargetPlayerMenu();
        targetPlayerName.Content = accountHero.Name;
        targetPlayerFace.Sprite =
            Config.LoadBundleAsset<Sprite>("gui_game", $"img_job_{Config.GetParentHeroId(accountHero.HeroId):00}_{accountHero.FaceId:00}");
        targetPlayerMp.Value = Share(accountHero.Mp, accountHero.MaxMp);
        targetPlayer.Active = true;
        UpdateTargetPlayerHp(accountHero.AccountHeroId, accountHero.TotalLevel, accountHero.Hp, accountHero.MaxHp);
        Ui.BuffPanel.HideBuffPanel();
        hasFoldedMenu |= Ui.HudMenus.FoldRightTopMenu();
    }

    /// <inheritdoc cref="UpdateTargetHp"/>
    public void UpdateTargetPlayerHp(int accountHeroId, int level, int hp, int maxHp)
    {
        if (targetPlayer.Active && accountHeroId == SelectedHero.AccountHeroId)
            (targetPlayerLevel.Content, targetPlayerHp.Value) = ($"{level}", Share(hp, maxHp));
    }

    public void CloseTargetPlayerInfo()
    {
        targetPlayer.Active = false;
        CloseTargetPlayerMenu();
    }

    // --- What the player can do with him ---

    public void OpenTargetPlayerMenu() => targetPlayerMenu.Active = true;
    public void CloseTargetPlayerMenu() => targetPlayerMenu.Active = false;

    public void OpenPlayerCharacterInfo()
    {
        Requests.SendAccountHeroInfo(SelectedHero.AccountHeroId);
        CloseTargetPlayerMenu();
    }

    public void OpenPlayerWhisper()
    {
        Log.Info("OpenPlayerWhisper");
        CloseTargetPlayerMenu();
        Ui.OpenChatPopup();
        Ui.WhenOpen(GameUI.ChatWindow, chat => chat.GoDirectWhisper(SelectedHero.Name));
    }

    public void OpenPlayerInviteParty()
    {
        Log.Info("OpenPlayerInviteParty");
        Requests.SendPartyInvite(SelectedHero.AccountHeroId);
        CloseTargetPlayerMenu();
    }

    public void ShowTradeButton() => Show(targetPlayerMenu, "ImageBg/ButtonTrade", Config.GameConfig.IsTradeAvailable);

    /// <summary>What shows another hero goes when the player touches something else.</summary>
    public void TouchBesideTarget()
    {
        if (!targetPlayer.Active || touchPanel.TouchCount > 0 || App.Input.Touches is not [{ Id: 0, Step: TouchStep.Began } touch, ..]) return;
        foreach (var graphic in App.Ui.Hits(touch.Point))
        {
            if (!IsInTargetPlayer(graphic.Object)) continue;
            Log.Info("InTargetPlayerPanel");
            return;
        }
        CloseTargetPlayerInfo();
    }

    bool IsInTargetPlayer(SceneObject touched)
    {
        for (; touched != null; touched = touched.Parent)
            if (touched == targetPlayer) return true;
        return false;
    }

    // --- The names by which others know them ---

    public AccountHero m_selectedAccountHero { get => SelectedHero; set => SelectedHero = value; }
}
