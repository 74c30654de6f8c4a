using System.Reflection;
using Xunit.Sdk;
using Zererizoz.Client.Tests;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

/// <summary>Runs a tour once in each language.</summary>
sealed class InBothLanguagesAttribute : DataAttribute
{
    public override IEnumerable<object[]> GetData(MethodInfo testMethod) => [["English"], ["Korean"]];
}

/// <summary>
/// A veteran stands in town, to be led through a feature by the mouse. Only his pictures are painted, so it takes a few seconds.
/// An error in the log, a missing asset or a fault in the realm fails the test.
/// </summary>
sealed class Tour : Sitting
{
    readonly string language;

    /// <param name="prepare">changes the hero as the realm keeps him, before he enters.</param>
    public Tour(string language, Action<Realm, Hero> prepare = null, TimeSpan later = default, bool promotes = false) : base(dataFolder: null, later, promotes)
    {
        (this.language, IsWatchful) = (language, false);
        Directory.CreateDirectory(Path.Combine(PictureFolder, language));
        new HubDismissal().Watch(App);
        try
        {
            this.BeginAsNewPlayer(look: _ => { }, language, GameServers.ForVeterans, hero => prepare?.Invoke(Realm, hero));
            Wait(2);
            if (Client.GameUI.Inst.m_popPackageCtrl != null) Client.GameUI.Inst.OnClosePackagePopup();
        }
        catch
        {
            base.Dispose();
            throw;
        }
    }

    /// <summary>The hero as the realm keeps him.</summary>
    public Hero Saved => Realm.Accounts.Heroes.Single();

    /// <summary>Lets things settle, and leaves a picture in the language's folder.</summary>
    public void Look(string name, float after = 0.6f)
    {
        Wait(after);
        Picture(Path.Combine(language, name));
    }

    public override void Dispose()
    {
        string[] complaints = [.. Complaints];
        base.Dispose();
        Assert.True(complaints.Length == 0, string.Join('\n', complaints));
    }
}
