/*
 * Stands between the windows that offer rewarded videos and the controller that talks to the
 * server. A start is checked against the day's limit before it is passed on. After a reply, the
 * window that belongs to the place is refreshed if it is open, so the controller has to store the
 * new progress before it calls in here.
 */
namespace Zererizoz.Client;

// Rewarded videos, and the windows that offer them.
public sealed partial class GameUI
{
    public void SendAdvertisementStart(int contentId)
    {
        // A place without progress compares null with the limit, which is false, so a first video
        // is let through.
        if (Advertisement.IsUsedUp(contentId)) Tell("A25_TXT_061");
        else Requests.SendAdvertisementStart(contentId);
    }

    /// <summary>Lets the device get a video ready.</summary>
    public static void AdopReward(string zoneId) => new AdopRewardNACommand { ZoneId = zoneId, Type = 1 }.Run();

    /// <summary>A video has been watched whose reward the player fetches himself.</summary>
    public void CompleteAdmobVideo(int contentId)
    {
        // These two places wait for the player to fetch the reward, so their windows have to show
        // the new count. For other places the call does nothing.
        if (contentId == VideoPlace.Assignments) WhenOpen(AssignmentWindow, window => window.UpdateViewAdvertisementPopup());
        if (contentId == VideoPlace.Dungeons) WhenOpen(DungeonWindow, window => window.UpdateViewAdvertisementPopup());
    }

    public void ResponseAdvertisementRewardReceive(int contentId)
    {
        // Dungeons are refreshed twice, here and in the switch below; assignments only here, as
        // they have no case there.
        CompleteAdmobVideo(contentId);
        switch (contentId)
        {
            case VideoPlace.Training: WhenOpen(TrainingWindow, window => window.UpdateViewAdvertisementRewardReceive()); break;
            case VideoPlace.FieldOfHonor: WhenOpen(TrainingWindow, window => window.UpdateFOHViewAdvertisementPopup()); break;
            case VideoPlace.Dungeons: WhenOpen(DungeonWindow, window => window.UpdateViewAdvertisementRewardReceive()); break;
            case VideoPlace.ItemDraw: WhenOpen(GachaShopWindow, window => window.ChangePickButton(DrawId.FreeItem)); break;
            case VideoPlace.PetDraw: WhenOpen(GachaShopWindow, window => window.ChangePickButton(DrawId.FreePet)); break;
        }
    }
}
