namespace Zererizoz.Client;

/// <summary>
/// Korean particles follow the sound on which a word ends. A text can't know the value that it will hold, so it names both forms, as in "{0}을(를)".
/// The fitting one stays once the value is in its place.
/// </summary>
public static class KoreanParticles
{
    /// <summary>What the sound before a particle may be; null for a letter that Korean doesn't read in one way.</summary>
    enum Ending { Vowel, Consonant, Rieul }

    static readonly (string Both, string AfterConsonant, string AfterVowel)[] Pairs =
        [("을(를)", "을", "를"), ("이(가)", "이", "가"), ("은(는)", "은", "는"), ("과(와)", "과", "와"), ("(으)로", "으로", "로"), ("(이)라", "이라", "라")];

    public static string Settle(string text)
    {
        if (!text.Contains(')', StringComparison.Ordinal)) return text;
        foreach (var (both, afterConsonant, afterVowel) in Pairs)
        {
            for (int at = 0; (at = text.IndexOf(both, at, StringComparison.Ordinal)) >= 0; at++)
            {
                if (EndingOf(text.AsSpan(0, at)) is not { } ending) continue;
                bool isOpen = ending == Ending.Vowel || (ending == Ending.Rieul && afterVowel == "로");
                text = $"{text.AsSpan(0, at)}{(isOpen ? afterVowel : afterConsonant)}{text.AsSpan(at + both.Length)}";
            }
        }
        return text;
    }

    /// <summary>Tags, brackets and quotation marks have no sound.</summary>
    static Ending? EndingOf(ReadOnlySpan<char> words)
    {
        while (words.Length > 0)
        {
            if (words[^1] == '>' && words.LastIndexOf('<') is >= 0 and var tag) words = words[..tag];
            else if (words[^1] is ']' or ')' or '"' or '\'' or ' ') words = words[..^1];
            else break;
        }
        const char firstSyllable = '가', lastSyllable = '힣';
        const int endings = 28, rieul = 8;
        return words.Length == 0 ? null : words[^1] switch
        {
            >= firstSyllable and <= lastSyllable and var syllable => ((syllable - firstSyllable) % endings) switch
            {
                0 => Ending.Vowel, rieul => Ending.Rieul, _ => Ending.Consonant,
            },
            '1' or '7' or '8' => Ending.Rieul,
            '0' or '3' or '6' => Ending.Consonant,
            '2' or '4' or '5' or '9' => Ending.Vowel,
            _ => null,
        };
    }
}
