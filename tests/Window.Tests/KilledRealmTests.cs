using System.Diagnostics;
using System.Net.Sockets;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;

namespace Zererizoz.WindowTests;

/// <summary>The real program serves a realm, and is killed at the worst moment, or loses its terminal.</summary>
public sealed class KilledRealmTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("killed");
    readonly List<Process> served = [];

    public void Dispose()
    {
        foreach (var realm in served)
        {
            realm.Kill();
            realm.WaitForExit();
            realm.Dispose();
        }
        folder.Delete(recursive: true);
    }

    string SaveFile => Path.Combine(folder.FullName, "realm.json");

    Realm Open() => new(new() { SaveFile = SaveFile, Warn = _ => { } });

    /// <param name="starter">a command that starts the one after it.</param>
    Process Serve(int port, params string[] starter)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zererizoz.dll");
        var realm = Process.Start(new ProcessStartInfo("env", [.. starter, "dotnet", program, "--data", folder.FullName, "--serve", $"{port}"])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        });
        served.Add(realm);
        return realm;
    }

    static void Send(string signal, Process realm)
    {
        using var sender = Process.Start("kill", ["-s", signal, $"{realm.Id}"]);
        sender.WaitForExit();
    }

    /// <summary>Serves the folder's realm, and kills it as soon as something can be seen.</summary>
    void KillWhen(Func<bool> isSeen, int port = 0)
    {
        var realm = Serve(port);
        bool wasSeen = SpinWait.SpinUntil(() => isSeen() || realm.HasExited, TimeSpan.FromMinutes(2)) && !realm.HasExited;
        realm.Kill();
        realm.WaitForExit();
        Assert.True(wasSeen, realm.StandardError.ReadToEnd());
    }

    [Theory]
    [InlineData("""{"Version":1,"Accou""")]
    [InlineData("""{"Version":1,"Accounts":[{"Heroes":[{"Self":{},"Bag":[null]}]}]}""")]
    public void A_realm_that_is_killed_while_it_recovers_keeps_its_heroes(string damaged)
    {
        using (var realm = Open())
        {
            var account = realm.Accounts.Create(AccountKind.Guest);
            realm.Accounts.Add(account, new() { Self = new WPDAccountHero { accountHeroId = realm.Accounts.NewId(), name = "Mirabel" } });
        }
        File.Move(SaveFile, SaveFile + ".previous", overwrite: true);
        File.WriteAllText(SaveFile, damaged);
        KillWhen(() => folder.GetFiles("*.damaged-*").Length > 0);
        KillWhen(() => File.Exists(SaveFile));
        using (var realm = Open()) Assert.Equal("Mirabel", Assert.Single(realm.Accounts.Heroes).Self.name);
    }

    [Fact]
    public void A_realm_that_starts_again_is_found_at_the_same_two_ports()
    {
        const int port = 24520;
        for (int start = 0; start < 2; start++) KillWhen(() => IsServed(port), port);
    }

    [Fact]
    public void A_realm_whose_terminal_closes_ends_in_order()
    {
        var realm = Serve(port: 24530, "--default-signal=HUP"); // also where the tests were told to ignore it
        Assert.Contains("Ctrl+C", realm.StandardOutput.ReadLine());
        Send("HUP", realm);
        Assert.True(realm.WaitForExit(TimeSpan.FromSeconds(30)));
        Assert.Equal((0, ""), (realm.ExitCode, realm.StandardError.ReadToEnd()));
    }

    [Fact]
    public void A_realm_that_is_told_to_ignore_the_closing_of_its_terminal_plays_on()
    {
        const int port = 24540;
        var realm = Serve(port, "--ignore-signal=HUP", "sh", "-c", "exec \"$@\" >/dev/full 2>&1", "sh"); // whatever it writes fails
        Assert.True(SpinWait.SpinUntil(() => IsServed(port), TimeSpan.FromMinutes(2)));
        Send("HUP", realm);
        Assert.False(realm.WaitForExit(TimeSpan.FromSeconds(3)));
        Send("TERM", realm);
        Assert.True(realm.WaitForExit(TimeSpan.FromSeconds(30)));
        Assert.Equal(0, realm.ExitCode);
    }

    /// <summary>The web servers open first. Whoever calls them in that very moment can crash the system's listener, so the link is asked before them.</summary>
    static bool IsServed(int port) => Answers(port + 1) && Answers(port);

    static bool Answers(int port)
    {
        try
        {
            using var client = new TcpClient("127.0.0.1", port);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
