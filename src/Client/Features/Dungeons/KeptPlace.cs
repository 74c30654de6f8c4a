namespace Zererizoz.Client;

/// <summary>The run into which the server has called the hero back after a broken link.</summary>
sealed class KeptPlace
{
    RunCall call;

    public void Keep(RunCall call) => this.call = call;

    /// <returns>null unless the hero comes back into that mode, and the run still lasts.</returns>
    public RunCall TakeIn(PlayerLocation mode)
    {
        if (call?.Mode != mode) return null;
        var taken = call;
        call = null;
        return taken.EndsAt.DateTime > ServerNow ? taken : null;
    }
}
