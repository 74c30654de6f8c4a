namespace Zererizoz.Client;

public partial class Character
{
    string VoteKey => field ??= $"{PreferenceKeys.TeamBattlefieldVote}{CharacterAccountId}";

    static int DayNumber => DateOnly.FromDateTime(ServerNow).DayNumber;

    /// <summary>He has guessed who wins today's team battlefield. No message of the server tells it, so the device remembers the day.</summary>
    public bool HasVotedToday
    {
        get => App.Current.Preferences.GetInt(VoteKey) == DayNumber;
        set
        {
            App.Current.Preferences.Set(VoteKey, value ? DayNumber : 0);
            App.Current.Preferences.Save();
        }
    }
}
