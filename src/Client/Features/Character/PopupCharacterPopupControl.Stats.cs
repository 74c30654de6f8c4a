/*
 * Runs the page that takes allotted stat points back and the page that advises how to spend the
 * free ones. Advise computes the advice through ShareOut, keeps it in the four added fields and
 * shows it; it runs on opening and again when the points change. OnChangeState sends those fields,
 * so what is sent is what was last shown. Both pages close as soon as their signal is raised,
 * without waiting for an answer.
 */
namespace Zererizoz.Client;

// Taking all stat points back, and the split of the free ones that suits the hero's class.
public sealed partial class PopupCharacterPopupControl
{
    [Child("ImageInit")] SceneObject resetPage;
    [Child("ImageInit/ImageBackground/TextPt/Image/Text")] Text returnedPoints;
    [Child("ImageInit/ImageBackground/TextDia/Image")] PriceTag resetPrice;
    [Child("ImageInit/ButtonInit")] Button reset;
    [Child("ImageInit/ButtonCancel")] Button cancelReset;
    [Child("ImageRcmdStat")] SceneObject advicePage;
    [Child("ImageRcmdStat/ImageBackground")] SceneObject adviceRows;
    [Child("ImageRcmdStat/ButtonApply")] Button applyAdvice;
    [Child("ImageRcmdStat/ButtonCancel")] Button cancelAdvice;

    /// <summary>
    /// Advise writes only the main stat of the hero's class, and ShareOut writes agility and
    /// stamina.
    /// </summary>
    int addedStrength, addedAgility, addedStamina, addedIntelligence;

    public static Cost StatResetCost => new(Money.Dia, Config.TraditionList.Find(Hero.Tradition).StatPointResetUnOwnDia);

    static int AllottedPoints => Hero.StatStrength + Hero.StatAgility + Hero.StatStamina + Hero.StatIntelligence;

    /// <returns>the points that the hero would hold with nothing allotted.</returns>
    public static int GetInitStatPoint() => Hero.StatPoint + AllottedPoints;

    /// <summary>It opens only for a hero who has something to take back.</summary>
    public void OpenInitStat()
    {
        if (AllottedPoints < 1) return;
        ShowPage(resetPage);
        reset.Does(OnInitiateStat);
        cancelReset.Does(CloseInitStat);
        returnedPoints.Content = $"{AllottedPoints:n0}";
        resetPrice.Show(StatResetCost);
    }

    public void OnInitiateStat()
    {
        InitiateStats.Raise();
        CloseInitStat();
    }

    public void CloseInitStat() => HidePage(resetPage);

    /// <summary>
    /// The tuple holds the hero's points that ShareOut reads; a value used there but missing here
    /// could leave the advice out of date.
    /// </summary>
    protected override void Wake() => applyAdvice.Follow(
        () => (Hero.StatPoint, Hero.StatStrength, Hero.StatAgility, Hero.StatStamina, Hero.StatIntelligence), Advise);

    public void OpenRecommendStat()
    {
        ShowPage(advicePage);
        applyAdvice.Does(OnChangeState);
        cancelAdvice.Does(CloseRecommendStat);
        Advise();
    }

    /// <summary>The hero hunts on, and his points become more.</summary>
    void Advise()
    {
        var usual = Config.DefaultCharacterList.Find(Hero.CharacterId);
        // Any other class gets no share, and the fields stay as they are.
        if (Hero.ParentHeroId is HeroClass.Mercenary or HeroClass.Acrobat) addedStrength = ShareOut(Hero.StatStrength, usual.StatStrength, usual);
        else if (Hero.ParentHeroId == HeroClass.Magician) addedIntelligence = ShareOut(Hero.StatIntelligence, usual.StatIntelligence, usual);
        // The rows show the hero's Character totals, while the shares are worked out from the
        // allotted Stat points alone.
        ShowAdvice("Strength", Hero.CharacterStrength, addedStrength);
        ShowAdvice("Agility", Hero.CharacterAgility, addedAgility);
        // This spelling is part of the child's path, so it must match the scene.
        ShowAdvice("Stemina", Hero.CharacterStamina, addedStamina);
        ShowAdvice("Intelligence", Hero.CharacterIntelligence, addedIntelligence);
    }

    /// <summary>Brings the class's main stat, agility and stamina, in this order, towards the proportions in which the class begins.</summary>
    /// <returns>what is added to the main stat.</returns>
    int ShareOut(int allottedMain, int mainWeight, DefaultCharacter usual)
    {
        int free = Hero.StatPoint, all = free + allottedMain + Hero.StatAgility + Hero.StatStamina;
        // A float, since whole-number division below would turn the shares into zero.
        float weights = mainWeight + usual.StatAgility + usual.StatHealth;
        int agility = (int)(all * (usual.StatAgility / weights)), stamina = (int)(all * (usual.StatHealth / weights));
        // The main stat's target includes what rounding down leaves over. With weights 2:1:1, 11
        // free and 20, 5 and 5 allotted, all is 41 and the targets are 21, 10 and 10, so 1, 5 and
        // 5 are added. Main must take first, because each Take lowers what is left for the next.
        int main = Take(all - agility - stamina - allottedMain);
        (addedAgility, addedStamina) = (Take(agility - Hero.StatAgility), Take(stamina - Hero.StatStamina));
        return main;

        int Take(int need)
        {
            // A stat already above its target needs less than zero and gets nothing; none is ever
            // lowered.
            int taken = Math.Max(Math.Min(need, free), 0);
            free -= taken;
            return taken;
        }
    }

    void ShowAdvice(string stat, int total, int added)
    {
        adviceRows.Need<Text>($"Image{stat}/TextCurStat").Content = $"{total:n0}";
        adviceRows.Need<Text>($"Image{stat}/TextAddedStat").Content = Say("A03_TXT_025", $"{added:n0}");
    }

    public void OnChangeState()
    {
        // A full share-out uses up all free points, so a different sum means that the advice does
        // not fit the present points, and nothing is sent.
        if (addedStrength + addedAgility + addedStamina + addedIntelligence != Hero.StatPoint) return;
        ChangeStats.Raise(addedStrength, addedAgility, addedStamina, addedIntelligence);
        CloseRecommendStat();
    }

    public void CloseRecommendStat() => HidePage(advicePage);
}
