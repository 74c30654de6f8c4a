using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>What a hero may be called.</summary>
static class HeroNames
{
    /// <returns>what the player is told; none if the server may be asked.</returns>
    public static string WhatIsWrongWith(string name)
    {
        const char wideSpace = '\u3000';
        if (name.Contains(' ') || name.Contains(wideSpace)) return Config.Dic["A01_TXT_071"];
        if (Config.NameBanWordList.Any(ban => name.Contains(ban.Word, StringComparison.OrdinalIgnoreCase))) return Config.Dic["A01_TXT_060"];

        var (rule, otherRule) = (Config.GameConfig.NameRegex, Config.GameConfig.SubNameRegex);
        if (Regex.IsMatch(name, rule) || (!string.IsNullOrEmpty(otherRule) && Regex.IsMatch(name, otherRule))) return null;
        // Only a rule with lengths in braces tells them.
        var (begin, end) = (rule.LastIndexOf('{') + 1, rule.LastIndexOf('}'));
        if (begin == 0 || end < begin) return Config.Dic["A01_TXT_060"];
        var lengths = rule[begin..end].Split(',');
        return Say("A01_TXT_094", lengths[0], lengths[^1]);
    }
}
