namespace Zererizoz.LocalRealm;

/// <summary>The ways in which things are drawn.</summary>
static class Odds
{
    /// <summary>The game data give rates and chances as parts of so many.</summary>
    public const int Certain = 10_000;

    extension(Random luck)
    {
        public bool Succeeds(int rate) => luck.Next(Certain) < rate;

        public T OneOf<T>(IReadOnlyList<T> choices) => choices[luck.Next(choices.Count)];

        /// <summary>Draws each choice as often as its share of all weights says.</summary>
        public T OneOf<T>(IReadOnlyList<T> choices, Func<T, int> weight)
        {
            int lot = luck.Next(choices.Sum(weight));
            return choices.First(choice => (lot -= weight(choice)) < 0);
        }
    }
}
