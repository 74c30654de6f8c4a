namespace Zererizoz.LocalRealm;

/// <summary>The steps that a hero has had, of the tracks that never begin anew.</summary>
[Saved("RewardsTaken")]
sealed class RewardsTaken
{
    public List<int> Levels { get; init; } = [];
    public List<int> LoginDays { get; init; } = [];
    public List<int> Charges { get; init; } = [];
    public List<int> Spendings { get; init; } = [];
}

static class Claims
{
    public static Deal Give(this Deal deal, Rewards.Step step) => deal.Give(Currency.Gold, step.Gold).Give(Currency.MagicPowder, step.Powder).Give(step.Items);

    /// <returns>whether the reward is given. The bag of a hero who trades takes nothing.</returns>
    public static bool Grant(this Realm realm, Player player, Deal reward) => !realm.IsTrading(player) && reward.Close() == null;

    /// <summary>Tells the player why he isn't granted a reward, where clients have no words for it.</summary>
    public static int RefuseReward(this Realm realm, Player player) =>
        Guidance.Refuse(player, realm.IsTrading(player) ? Guidance.TradeComesFirst : Guidance.NoRoomForReward);
}
