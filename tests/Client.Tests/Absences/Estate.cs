using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>What a hero owns, in letters as well. Chance has its part in what he finds, so things are counted.</summary>
/// <param name="Dia">stands apart, since blessings are paid with it.</param>
sealed record Estate(string Goods, int Dia)
{
    public static Estate Of(PlayedGame game)
    {
        var (hero, self, today) = (game.Saved, game.Saved.Self, game.Realm.Today(game.Saved));
        var letters = hero.Of<Mailbox>().Letters;
        // How many potions he drinks depends on the blows that he gets.
        var things = hero.Bag.Where(slot => slot.cm_itemId is not (Items.SmallPotion or Items.MediumPotion or Items.LargePotion));
        string goods = string.Join('\n',
            $"level {self.level}, exp {self.exp}, gold {self.gold + self.ownGold + letters.Sum(letter => letter.BoundGold)}",
            $"powder {self.magicPowder + letters.Sum(letter => letter.MagicPowder)}, beads {self.beadPowder}, essence {self.starEssense}",
            $"achieve {self.achievePoint}, fame {self.famePoint}, guild points {hero.Of<TokenPoints>().Guild}, flight points {self.fp}",
            $"things {things.Sum(slot => Math.Max(slot.cm_count, 1)) + hero.Of<WaitingPrizes>().Prizes.Count}",
            "letters " + Listed(from letter in letters select (letter.TitleKey, letter.Items.Sum(item => item.Count) + letter.Gears.Length)),
            "plays " + Listed(from venture in Enum.GetValues<Venture>() select ($"{venture}", today.All(venture.Plays()).Values.Sum())));
        return new(goods, self.dia + self.ownDia + letters.Sum(letter => letter.Dia + letter.BoundDia));
    }

    static string Listed(IEnumerable<(string Name, int Count)> counts) =>
        string.Join(' ', from one in counts where one.Count != 0 select $"{one.Name}:{one.Count}");
}
