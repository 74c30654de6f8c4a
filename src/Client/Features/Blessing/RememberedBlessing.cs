using System.Globalization;

namespace Zererizoz.Client;

/// <summary>A blessing lasts while its hero is out of play. Servers don't tell of it on his return, so the device remembers it.</summary>
static class RememberedBlessing
{
    static string KeyOf(int heroId) => $"{PreferenceKeys.Blessing}{heroId}";

    public static void Keep(int heroId, int[] buffIds)
    {
        var end = ServerNow.AddSeconds(Config.NpcBuffMaster.Duration);
        App.Current.Preferences.Set(KeyOf(heroId), string.Create(CultureInfo.InvariantCulture, $"{end.Ticks} {string.Join(' ', buffIds)}"));
    }

    public static void Resume(Character hero)
    {
        var numbers = App.Current.Preferences.GetText(KeyOf(hero.CharacterAccountId)).Split(' ');
        if (numbers.Length < 2 || !long.TryParse(numbers[0], CultureInfo.InvariantCulture, out long end)) return;
        double left = TimeSpan.FromTicks(end - ServerNow.Ticks).TotalSeconds;
        if (left > 0) hero.AddNpcBuff([.. numbers[1..].Select(id => int.TryParse(id, CultureInfo.InvariantCulture, out int buffId) ? buffId : 0)], (float)left);
        else App.Current.Preferences.Delete(KeyOf(hero.CharacterAccountId));
    }
}
