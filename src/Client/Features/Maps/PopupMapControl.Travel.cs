using System.Numerics;

namespace Zererizoz.Client;

// Who may teleport is where he points at once; everybody else walks.
public sealed partial class PopupMapControl
{
    /// <summary>A region on the world's page is chosen.</summary>
    public void DisplayContinentInfo(int nContinentId)
    {
        if (Config.ContinentList.Find(nContinentId) is { } continent) DisplayContinentInfo(continent);
        else Log.Info($"Continent is null, Continent Id : {nContinentId}");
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
            m_continent = continent;
            localTab.IsOn = true;
        }
    }

    /// <summary>An entry of a list is chosen. Nobody stands idle among the monsters to which he has been sent, however he comes there.</summary>
    void StartAutoMove(Entry entry)
    {
        if (!GameUI.HasHero(out var control)) return;
        var (nContinentId, destination) = (entry.ContinentId, entry.Destination);
        if (!Hero.CanTeleport || Hero.IsFlying)
        {
            StartAutoMoveToWalk(nContinentId, destination);
            if (entry.IsPrey && Hero.Errand.To?.Place == destination) Hero.IsAutoMovingByIllust = true;
            return;
        }
        if (!MayEnter(m_continent)) return;
        if (nContinentId == Hero.ContinentId) destination = InGameController.Inst.AdjustDestinationPoint(destination, Hero.IsFlying);
        if (IsInField) Teleport.Raise(nContinentId, destination, control.Object.Angles.Y);
        else AutoMoveToWalk(nContinentId, destination);
    }

    void StartAutoMoveToWalk(int nContinentId, Vector3 destination)
    {
        if (!GameUI.HasHero(out _)) return;
        AutoMoveToWalk(nContinentId, destination);
        RequestClosePopup.Raise();
    }

    void AutoMoveToWalk(int nContinentId, Vector3 destination)
    {
        if (m_continent.ContinentId != Hero.ContinentId && !MayEnter(m_continent)) return;
        Walk(nContinentId, destination);
        m_mapView.StartDrawPath();
    }

    static void Walk(int nContinentId, Vector3 destination)
    {
        if (GameUI.HasHero(out var control)) control.SetOut(nContinentId, destination, GameUI.WalkStopDistance);
    }

    /// <summary>Tells the player if the story hasn't led there yet.</summary>
    bool MayEnter(Continent continent)
    {
        if (Hero.LastCompletedMainChapterId >= continent.EnterRequiredMainChapterId) return true;
        DisplayToastMessage.Raise(Say("A02_TXT_050", continent.EnterRequiredMainChapterId), 0, GameUI.ToastPosition.Top);
        return false;
    }
}
