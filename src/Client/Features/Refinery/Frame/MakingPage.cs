namespace Zererizoz.Client;

/// <summary>A page that makes things. None of its tabs works on gear, yet it can show one in full.</summary>
public abstract partial class MakingPage : EnhancementPage
{
    protected virtual CardOptions PanelOptions(HeroGear gear) => new()
    {
        Layout = GearLayout.Popup,
        Buttons = [new("ButtonApply", Say("A05_TXT_185"), () => Choose(gear))],
        ShortCuts = new(Rare: WayTo(RefineryTabs.ComposeRare, gear), Element: WayTo(RefineryTabs.Elements, gear)),
    };

    protected Action WayTo(int tabCode, HeroGear gear) => () => Hub.ShortCutRefinery(tabCode, gear.AccountHeroGearId);

    protected void Choose(HeroGear gear)
    {
        SelectedGear = gear;
        Display.Refresh();
    }

    // --- Called by name only ---

    /// <summary>The one that the player has chosen on its card.</summary>
    public HeroGear SelectedGear { get; private set; }

    /// <param name="isPreview">the gear is only looked at.</param>
    public void OpenGearPopup(HeroGear heroGear, bool isPreview) => Hub.Card.Show(heroGear, PanelOptions(heroGear) with { IsPreview = isPreview });
}
