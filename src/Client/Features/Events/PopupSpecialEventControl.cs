namespace Zererizoz.Client;

/// <summary>The nine special events. A page is drawn from the records whenever it is shown, and after each claim.</summary>
public sealed partial class PopupSpecialEventControl : Behaviour
{
    const int FirstCharge = 0, LevelUp1 = 1, DungeonKing = 2, LuckyBag = 3, Packages = 4, LevelUp2 = 5, LevelUp3 = 6, Starter = 7, VipPoints = 8;

    /// <summary>By the ids of the game data's events, from 1.</summary>
    static readonly int[] PagesOfEvents = [DungeonKing, LuckyBag, Packages, LevelUp1, LevelUp2, LevelUp3, FirstCharge, Starter];

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("PopupBackground/StepsPage")] EventStepsPage page;
    [Child("PopupBackground/OfferPage")] OfferView offer;
    [Child("PopupBackground/OfferPage/Paging")] SceneObject paging;
    [Child("PopupBackground/OfferPage/Paging/Toggles")] Tabs packageTabs;
    [Child("PopupBackground/OfferPage/Paging/ButtonPrev")] Button previous;
    [Child("PopupBackground/OfferPage/Paging/ButtonNext")] Button next;

    int[] menu = [];
    int toldOfEnd = -1;
    bool isClaiming;
    VipPointEvent vipPointEvent;
    List<PackageProduct> packages = [];

    protected override void Wake()
    {
        tabs.Object.Active = page.Object.Active = offer.Object.Active = false;
        tabs.Allows = _ => !isClaiming;
        tabs.Changed.On(this, _ => ChangeDisplay());
        packageTabs.Changed.On(this, number =>
        {
            DisplayPackage(number);
            if (App.Ui.IsHandlingPress) Requests.SendPackageProductList(1); // the first one comes up with its list
        });
        Ui.DayChange.Begun.On(this, () =>
        {
            Requests.SendVipPointEventInfo();
            Requests.SendLuckybagEventInfo();
        });
        this.Follow(() => (Hero.BagMark, Hero.TotalLevel), Draw);
        previous.Does(() => TurnPackage(-1));
        next.Does(() => TurnPackage(1));
    }

    /// <summary>The events' data has come. When it comes again, the page stays.</summary>
    public void Init()
    {
        var paying = Config.VipPointEventList.Where(vip => IsNowWithin(vip.StartTime, vip.RewardEndTime)).ToList();
        // While one still pays, the next may have begun. The hero's points say which is his.
        vipPointEvent = paying.Find(vip => vip.EventId == Hero.AccountHeroVipPointEvent?.EventId) ?? paying.FirstOrDefault();
        int[] listed = [.. from row in Config.EventList where row.EventId is >= 1 and <= 8 select PagesOfEvents[row.EventId - 1]];
        menu = [VipPoints, .. Enumerable.Range(0, VipPoints).Except(listed), .. listed];
        tabs.Object.Active = true;
        foreach (int number in menu)
        {
            tabs[number].Object.MoveLast();
            tabs[number].Object.Active = IsOffered(number);
        }
        if (tabs.Current < 0) Config.SendTrackEvent("IAP_Open");
        if (tabs.Current >= 0 && IsOffered(tabs.Current)) tabs.Show(tabs.Current);
        else SetToggle(0);
    }

    /// <param name="toggleIndex">the tab's place among those that are offered.</param>
    public void SetToggle(int toggleIndex) => tabs.Show(menu.Where(IsOffered).ElementAt(toggleIndex));

    /// <summary>Goes to the tab of that name if its event is running.</summary>
    public void SetToggle(string toggleName)
    {
        if (int.Parse(toggleName["Toggle".Length..]) is var number && IsOffered(number)) tabs.Show(number);
    }

    /// <summary>A purchase is complete.</summary>
    public void UpdateDisplay()
    {
        if (tabs.Current < 0) return;
        Requests.SendVipPointEventInfo();
        Init();
    }

    static PurchaseProduct Product(int number) => PurchaseProduct.OfType(number switch { LevelUp1 => 3, LevelUp2 => 4, LevelUp3 => 5, _ => 7 });

    bool IsOffered(int number) => number switch
    {
        FirstCharge => Config.FirstChargeEvent is { } first && IsNowWithin(first.StartTime, first.EndTime),
        DungeonKing => Config.DungeonKingEvent is { } king && IsNowWithin(king.StartTime, king.EndTime),
        LuckyBag => Config.LuckyBagEvent is { } bags && IsNowWithin(bags.StartTime, bags.RewardEndTime),
        Packages => true,
        VipPoints => vipPointEvent != null,
        Starter => Product(Starter) is { IsOnSale: true, BuyCount: 0 },
        _ => Ladder(number).Package is { } package && (package.IsRunning || Product(number) is { IsOnSale: true }), // what was bought pays to its end
    };

    void ChangeDisplay()
    {
        Draw();
        if (page.Object.Active) page.Steps.ScrollToTop();
        if (tabs.Current == Packages) Requests.SendPackageProductList(1);
    }

    public void Draw()
    {
        int number = tabs.Current;
        if (number < 0) return;
        page.Object.Active = number is not (Packages or Starter);
        offer.Object.Active = number == Starter || (number == Packages && packages.Count > 0);
        paging.Active = number == Packages;
        switch (number)
        {
            case FirstCharge: DrawFirstCharge(); break;
            case DungeonKing: DrawDungeonKing(); break;
            case LuckyBag: DrawLuckyBags(); break;
            case Packages: DrawPackages(); break;
            case Starter: DrawStarter(); break;
            case VipPoints: DrawVipPoints(); break;
            default: DrawLevelUp(number); break;
        }
        UpdateTogglesMark();
    }

    void UpdateTogglesMark()
    {
        tabs.SetNotice(FirstCharge, Config.FirstChargeEvent is { FirstChargeEventRewardReceived: false });
        foreach (int number in (int[])[LevelUp1, LevelUp2, LevelUp3]) Mark(number, LevelSteps(number));
        Mark(DungeonKing, ClearSteps());
        Mark(VipPoints, VipSteps());

        void Mark(int number, IEnumerable<EventStep> steps) => tabs.SetNotice(number, steps.Any(step => step.State == StepState.Claimable));
    }

    /// <summary>The dungeon king and the lucky bags leave the menu when they end.</summary>
    protected override void Frame()
    {
        if (tabs.Current < 0) return;
        Watch(DungeonKing);
        Watch(LuckyBag);
    }

    void Watch(int number)
    {
        if (!tabs[number].Object.Active || IsOffered(number)) return;
        if (tabs.Current != number) tabs[number].Object.Active = false;
        else if (toldOfEnd != number)
        {
            toldOfEnd = number;
            Ui.Alert(Say("A35_TXT_069"), Say("A04_BTN_016"), () =>
            {
                if (this != null) tabs.Show(Packages);
            });
        }
    }

    // --- Claims, one at a time ---

    void SendRewardReceive(Action send)
    {
        if (isClaiming) return;
        isClaiming = true;
        Ui.BusySign.SetLoading(true, true);
        send();
    }

    public void EndClaim()
    {
        isClaiming = false;
        Draw();
    }

    // --- Called by name only ---

    /// <summary>Turns to a package. One that isn't sold changes nothing.</summary>
    public void SetPackageToggle(int productId)
    {
        if (packages.FindIndex(package => package.ProductId == productId) is var index and >= 0) packageTabs.Show(index);
    }
}
