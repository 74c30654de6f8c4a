namespace Zererizoz.Client;

// The fourth page: push notices. The template hides its tab.
public sealed partial class PopupConfigControl
{
    readonly WindowPart<PushAlarmPage> pushAlarmPage = new(Bundle, "Display3");

    void PrepareNotices(PushAlarmPage page)
    {
        page.Master.Changed.On(this, isOn =>
        {
            page.ShowKinds(isOn, isOn, isOn);
            SendNotices(page);
        });
        page.Kinds.OnChanged(this, (_, _) => SendNotices(page));
        page.Device.Object.Active = IsPublishers;
        if (IsPublishers) AskDevice(page.Device);
    }

    static void ShowNotices(PushAlarmPage page)
    {
        page.Master.SetSilently(Hero.PushEnabled);
        page.ShowKinds(Hero.TrainingTimePushEnabled, Hero.FieldOfHonorRankingChangePushEnabled, Hero.ReceiveMailPushEnabled);
    }

    void SendNotices(PushAlarmPage page) => AccountPreferencesSetting.Raise([page.Master.IsOn, .. page.Kinds.Values()]);

    /// <summary>The device's own switch can only be flipped, so the toggle works once it knows how that stands.</summary>
    void AskDevice(Toggle toggle)
    {
        var question = new GetPushNACommand();
        question.Run(() => ShowDevicesSwitch(question, toggle));
    }

    void ShowDevicesSwitch(GetPushNACommand question, Toggle toggle)
    {
        if (!question.IsAllOK) return;
        toggle.SetSilently(question.Response.PushEnabled);
        toggle.Changed.On(this, _ => TogglePush());
    }

    static void TogglePush() => new TogglePushNACommand().Run();
}

sealed partial class PushAlarmPage : Behaviour
{
    [Child("Toggle")] public Toggle Master;
    [Child("ToggleEnter")] public Toggle Device;
    [Child("Toggles")] SceneObject kinds;

    /// <summary>Training time, the ranking, mail.</summary>
    public Toggle[] Kinds => Toggles.In(kinds);

    /// <summary>They can be changed only while the master is on.</summary>
    public void ShowKinds(params bool[] values)
    {
        Kinds.Show(values);
        foreach (var kind in Kinds) kind.IsInteractable = Master.IsOn;
    }
}
