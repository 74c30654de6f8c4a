using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>What a hero may be called.</summary>
static partial class HeroNames
{
    /// <summary>How many letters a rule allows, as in {2,12}. Other braces name a kind of letter.</summary>
    [GeneratedRegex(@"\{(\d+),(\d+)\}", RegexOptions.RightToLeft)]
    private static partial Regex Lengths { get; }

    /// <returns>what the player is told; none if the server may be asked.</returns>
    public static string WhatIsWrongWith(string name)
    {
        const char wideSpace = '\u3000';
        if (name.Contains(' ') || name.Contains(wideSpace)) return Config.Dic["A01_TXT_071"];
        if (Config.NameBanWordList.Any(ban => name.Contains(ban.Word, StringComparison.OrdinalIgnoreCase))) return Config.Dic["A01_TXT_060"];

        var (rule, otherRule) = (Config.GameConfig.NameRegex, Config.GameConfig.SubNameRegex);
        if (Regex.IsMatch(name, rule) || (!string.IsNullOrEmpty(otherRule) && Regex.IsMatch(name, otherRule))) return null;
        return Lengths.Match(rule) is { Success: true, Groups: var lengths } ? Say("A01_TXT_094", lengths[1], lengths[2]) : Config.Dic["A01_TXT_060"];
    }
}
