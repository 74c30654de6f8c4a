namespace Zererizoz.Client;

/// <summary>Advertises the sharing event, and has the device pass on an invitation.</summary>
public sealed partial class SharingPage : RewardPage
{
    [Child("PopupBackground")] Image picture;
    [Child("PopupBackground/Button")] Button share;

    /// <summary>The event goes by the device's clock.</summary>
    public static bool IsOn => Config.SharingEventList.FirstOrDefault() is { } sharing
        && sharing.StartTime <= Clock.DeviceTime.DateTime && Clock.DeviceTime.DateTime <= sharing.EndTime;

    protected override void Wake() => share.Clicked.On(this, () =>
    {
        if (IsOn) Ui.FirebaseDynamicLink(Config.SharingEventList[0]);
        else Ui.Tell("A03_TXT_512");
    });

    public override void Fill() => Config.SetImage(picture, Config.SharingEventList[0].ImageName);
}
