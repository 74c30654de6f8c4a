using System.Diagnostics;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>The real program, told on its command line what the account providers and the store answer.</summary>
public sealed class OutsideAnswerTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("outside");

    public void Dispose() => folder.Delete(recursive: true);

    /// <param name="complaint">what the log says of the provider; null when it has signed the player in.</param>
    /// <param name="report">the command by which the game tells the realm how the purchase has ended.</param>
    [Theory]
    [InlineData("accept", null, "refuse", "purchaseProductCancel")]
    [InlineData("refuse", "cancelled", "fail", "purchaseProductFail")]
    [InlineData("fail", "LoginWithGoogle isn't available.", "accept", "purchaseProductComplete")]
    public async Task A_purchase_and_a_sign_in_end_as_the_options_say(string accounts, string complaint, string stores, string report)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zererizoz.dll"), script = Path.Combine(BuiltContent.Folder, "../../tools/outside.play");
        string[] arguments = [program, "--data", folder.FullName, "--size", "640x360", "--script", script, "--accounts", accounts, "--stores", stores];
        using var game = Process.Start(new ProcessStartInfo("dotnet", arguments)
        {
            WorkingDirectory = folder.FullName, RedirectStandardOutput = true, RedirectStandardError = true,
        });
        string[] said = await Task.WhenAll(game.StandardOutput.ReadToEndAsync(), game.StandardError.ReadToEndAsync());
        await game.WaitForExitAsync();

        var (log, errors) = (said[0], said[1]);
        Assert.True(game.ExitCode == 0, errors);
        Assert.Contains($"{report}::OnHandleResponse : 0:", log);
        Assert.Equal(complaint == null, File.ReadAllText(Path.Combine(folder.FullName, "realm.json")).Contains("\"google-"));
        if (complaint != null) Assert.Contains($"# Response.errorMessage: {complaint}", errors);
    }
}
