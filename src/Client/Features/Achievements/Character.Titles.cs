namespace Zererizoz.Client;

// The titles that a hero's points are enough for, and those that it has taken.
public partial class Character
{
    public FameTrophies FameTrophies => field ??= new(this);

    public void UpdateAchieve(int achieveId, string titleKey, int points) => (AchieveId, AchieveTitleKey, AchievePoint) = (achieveId, titleKey, points);
    public void UpdateFame(int fameId, string titleKey) => (FameId, FameTitleKey) = (fameId, titleKey);

    // --- Called by name only ---

    /// <returns>the highest title of the hero's class that so many points reach, or none.</returns>
    public Achieve GetAchieve(int points) =>
        Config.AchieveList.Where(title => title.CharacterId == CharacterId).TakeWhile(title => title.Point <= points).LastOrDefault();

    /// <inheritdoc cref="GetAchieve"/>
    public Fame GetFame(int points) => Config.FameList.TakeWhile(title => title.Point <= points).LastOrDefault();
}
