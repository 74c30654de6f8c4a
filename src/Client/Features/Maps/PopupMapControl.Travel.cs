using System.Numerics;

namespace Zererizoz.Client;

// Who may teleport is where he points at once; everybody else walks.
public sealed partial class PopupMapControl
{
    /// <summary>A region on the world's page is chosen.</summary>
    public void DisplayContinentInfo(int continentId)
    {
        if (Config.ContinentList.Find(continentId) is { } continent) DisplayContinentInfo(continent);
        else Log.Info($"Continent is null, Continent Id : {continentId}");
    }

    void DisplayContinentInfo(Continent continent)
    {
        if (!MayEnter(continent)) return;
        if (Hero.VIPLevel < Config.VIPLevelList.Find(level => level.TeleportEnabled).VipLevel)
        {
            Walk(continent.ContinentId, continent.StartPosition);
            RequestClosePopup.Raise();
        }
        else if (Hero.CanTeleport) Teleport.Raise(continent.ContinentId, continent.StartPosition, Hero.TeleportRotationY);
        else if (Config.ContainsBundleAsset(MapViewUtil.Bundle, MapViewUtil.PictureOf(FieldScene.Of(continent.ContinentId))))
        {
            chosenContinent = continent;
            localTab.IsOn = true;
        }
    }

    /// <summary>An entry of a list is chosen. Nobody stands idle among the monsters to which he has been sent, however he comes there.</summary>
    void StartAutoMove(Entry entry)
    {
        if (!GameUI.HasHero(out var control)) return;
        if (entry.IsPerson && Hero.MainQuest is { CanBeHandedIn: true } quest && quest.CompleteNpcId == entry.Id)
        {
            FetchReward(control, entry);
            return;
        }
        var (continentId, destination) = (entry.ContinentId, entry.Destination);
        if (!Hero.CanTeleport || Hero.IsFlying)
        {
            StartAutoMoveToWalk(continentId, destination);
            if (entry.IsPrey && Hero.Errand.To?.Place == destination) Hero.FightsOnArrival = true;
            return;
        }
        if (!MayEnter(chosenContinent)) return;
        if (continentId == Hero.ContinentId) destination = InGameController.Inst.AdjustDestinationPoint(destination, Hero.IsFlying);
        if (IsInField) Teleport.Raise(continentId, destination, control.Object.Angles.Y);
        else AutoMoveToWalk(continentId, destination);
    }

    /// <summary>Who waits for the end of the hero's quest offers the reward when he comes, as on the quest's own way.</summary>
    void FetchReward(PlayerControl control, Entry host)
    {
        if (control.RefusesOrders()) return;
        control.LayDownWeapons();
        Ui.MainQuestLine.DoQuest1();
        if (Hero.AutoQuest && Hero.CanTeleport && !Hero.IsFlying)
            InGameController.Inst.Teleport(host.ContinentId, host.Destination, control.Object.Angles.Y);
        RequestClosePopup.Raise();
    }

    void StartAutoMoveToWalk(int continentId, Vector3 destination)
    {
        if (!GameUI.HasHero(out _)) return;
        AutoMoveToWalk(continentId, destination);
        RequestClosePopup.Raise();
    }

    void AutoMoveToWalk(int continentId, Vector3 destination)
    {
        if (chosenContinent.ContinentId != Hero.ContinentId && !MayEnter(chosenContinent)) return;
        Walk(continentId, destination);
        map.StartDrawPath();
    }

    static void Walk(int continentId, Vector3 destination)
    {
        if (GameUI.HasHero(out var control)) control.SetOut(continentId, destination, GameUI.WalkStopDistance);
    }

    /// <summary>Tells the player if the story hasn't led there yet.</summary>
    bool MayEnter(Continent continent)
    {
        if (Hero.LastCompletedMainChapterId >= continent.EnterRequiredMainChapterId) return true;
        DisplayToastMessage.Raise(Say("A02_TXT_050", continent.EnterRequiredMainChapterId), 0, GameUI.ToastPosition.Top);
        return false;
    }
}
