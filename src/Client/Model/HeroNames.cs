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
        var lengths = rule[(rule.LastIndexOf('{') + 1)..rule.LastIndexOf('}')].Split(',');
        return Say("A01_TXT_094", lengths[0], lengths[^1]);
    }
}
