/*
 * Shows the classes a hero can advance to, in one view at length and in the other side by side.
 * The shared Wake lists the classes and labels a toggle for each; both Open methods then go
 * through Choose, which marks the toggle, keeps the class and has it described. The advance button
 * hands the kept class to the PopupAdvanceQuest above it, which checks and asks the player. Wake
 * must have run before Open, since Choose reads the arrays that it fills.
 */
namespace Zererizoz.Client;

/// <summary>A view of the classes that the hero can advance to, with a toggle for each.</summary>
public abstract partial class AdvanceView : Behaviour, IWakesFirst
{
    [Child("PopupBackground/ButtonClose")] Button close;
    [Child("Popup/ButtonQuest")] Button back;
    [Child("Popup/JobList")] SceneObject jobList;

    protected DefaultCharacter[] classes;
    DefaultCharacter chosen;
    Toggle[] jobs;

    protected abstract Button Advance { get; }

    protected override void Wake()
    {
        // Toggles and classes are matched by index alone, so this order decides which toggle
        // stands for which class.
        classes = [.. Config.DefaultCharacterList.Where(job => job.ParentHeroId == Hero.ParentHeroId).OrderBy(job => job.CharacterId)];
        jobs = Toggles.AtLeast(jobList, classes.Length);
        // There may be more toggles than classes. The surplus is hidden and not labelled, which
        // keeps classes[index] in range: with two classes and three toggles, the third goes dark.
        foreach (var (index, toggle) in jobs.Index())
            if (toggle.Object.Active = index < classes.Length) Label(toggle, classes[index]);
        jobs.OnChosen(this, Choose);
        close.Does(Ui.OnCloseAdvanceQuestPopup);
        back.Does(() => Object.Active = false);
        // Reads the field at the click, so the latest choice is passed on, or null if there is
        // none.
        Advance.Does(() => Object.GetInParents<PopupAdvanceQuest>().AskToAdvance(chosen));
    }

    protected virtual void Label(Toggle toggle, DefaultCharacter job)
    {
        toggle.Need<Text>("Label").Content = job.Name;
        toggle.Need<Image>("ImageJob").Sprite = Config.LoadBundleAsset<Sprite>("gui_advance", $"img_former_{job.CharacterId:00}");
    }

    /// <param name="index">-1 for none.</param>
    protected void Choose(int index)
    {
        foreach (var (other, toggle) in jobs.Index()) toggle.SetSilently(other == index);
        // An index outside the array, such as -1, gives null: no toggle is on, and Describe isn't
        // called.
        chosen = classes.ElementAtOrDefault(index);
        if (chosen != null) Describe(chosen);
    }

    protected virtual void Describe(DefaultCharacter job) { }

    protected static void NameWeapon(Text line, int characterId)
    {
        // The place in HeroClass.Advanced picks the text: place 0 reads A03_TXT_475, place 3 reads
        // A03_TXT_478. Reordering that array would swap the names. A class that isn't in it leaves
        // the line as it was.
        int place = Array.IndexOf(HeroClass.Advanced, characterId);
        if (place >= 0) line.Content = Say($"A03_TXT_{475 + place}");
    }
}

/// <summary>One class at length: its look, its weapon and its ultimate skills.</summary>
public sealed partial class AdvanceInfoView : AdvanceView
{
    [Child("Popup/ButtonAdvance")] Button advance;
    [Child("Popup/ImageJobEquipment/CharacterModel")] ModelView model;
    [Child("Popup/ImageJobExplain/ImageTopNameBg/Text")] Text title;
    [Child("Popup/ImageJobExplain/ImageMidTextBg/Text")] Text weapon;
    [Child("Popup/ImageJobExplain/TextExplain")] Text description;
    [Child("Popup/ImageSkillExplain/SkillList")] SceneObject skillList;
    [Child("Popup/ImageSkillExplain/Scroll View/Viewport/Content/Text")] Text skillText;

    Toggle[] skillToggles;
    HeroSkill[] skills;

    protected override Button Advance => advance;

    protected override void Wake()
    {
        // Must come first, as the next line needs the classes. It then makes enough toggles for
        // the class with the most skills; Max throws if there is no class.
        base.Wake();
        skillToggles = Toggles.AtLeast(skillList, classes.Max(job => SkillsOf(job).Count()));
        skillToggles.OnChosen(this, DescribeSkill);
    }

    public void Open() => Choose(0);

    static IEnumerable<HeroSkill> SkillsOf(DefaultCharacter job) =>
        Config.HeroSkillList.Where(skill => skill.HeroId == job.CharacterId && skill.IsUltimateSkill && skill.IsUsable);

    protected override void Describe(DefaultCharacter job)
    {
        (title.Content, description.Content) = (job.Name, job.Description);
        NameWeapon(weapon, job.CharacterId);
        ShowModel(job.CharacterId);
        skills = [.. SkillsOf(job).OrderBy(skill => skill.HeroSkillId)];
        foreach (var (index, toggle) in skillToggles.Index())
        {
            // Toggles past the class's last skill get null here and turn into locked, iconless
            // places that can't be pressed.
            var (skill, icon) = (skills.ElementAtOrDefault(index), toggle.Need<Image>("ImageSkillIcon"));
            (toggle.IsInteractable, icon.Object.Active, toggle.Need("ImageLock").Active) = (skill != null, skill != null, skill == null);
            if (skill != null) icon.Sprite = Config.LoadBundleAsset<Sprite>("gui_skills", $"sk_{skill.HeroSkillId:000}");
            toggle.SetSilently(index == 0 && skill != null);
        }
        DescribeSkill(0);
    }

    void DescribeSkill(int index) => skillText.Content = index < skills.Length ? Say($"SKILL_INFO_{skills[index].HeroSkillId:0000}") : "";

    /// <summary>A class shows itself in the first gear that is made for it alone.</summary>
    void ShowModel(int characterId)
    {
        // DistinctBy keeps the first gear of each slot, which after the sorting is the one of the
        // lowest tier: of tiers 1 and 3 for a slot, tier 1 is worn.
        var firsts = Config.GearList.Where(gear => gear.CharacterId == characterId).OrderBy(gear => gear.Tier).DistinctBy(gear => gear.EquippedSlotId);
        model.ShowHero(new(characterId, [.. firsts.Select(gear => (gear.EquippedSlotId, gear.GearId, 0))]));
    }
}

/// <summary>The classes side by side. None is chosen at first.</summary>
public sealed partial class AdvanceSelectView : AdvanceView
{
    [Child("Popup/ButtonChangeJob")] Button change;

    protected override Button Advance => change;

    /// <summary>
    /// Leaves the choice null, so AskToAdvance tells the player to choose before it asks for
    /// confirmation.
    /// </summary>
    public void Open() => Choose(-1);

    protected override void Label(Toggle toggle, DefaultCharacter job)
    {
        base.Label(toggle, job);
        NameWeapon(toggle.Need<Text>("TextWeapon"), job.CharacterId);
    }
}
