using Zererizoz.Wire;

namespace Zererizoz.Client;

// The offer of an ultimate enchant is paid before it is saved. So the device keeps it until the player has saved or dropped it: the link can break
// meanwhile, and the game can be closed.
public sealed partial class GameUI
{
    static string OfferKey => $"{PreferenceKeys.UltimateOffer}{Hero.CharacterAccountId}";

    /// <summary>It comes back by itself, whatever closes its window, until the player has saved or dropped it.</summary>
    /// <param name="offer">as it will be saved.</param>
    internal void KeepUltimateOffer(UltimateGearEnchantResultSaveCommandBody offer)
    {
        App.Current.Preferences.Set(OfferKey, Write(offer));
        Greetings.KeepOpen(new(ReturnToUltimateOffer, UltimateRefineryWindow));
    }

    static string Write(UltimateGearEnchantResultSaveCommandBody offer) => PacketWriter.Encode(offer, static bytes => Convert.ToBase64String(bytes));

    /// <summary>The player does without what he has paid for, though it may still be on its way.</summary>
    internal static void DropUltimateOffer()
    {
        App.Current.Preferences.Delete(OfferKey);
        Config.ListSendedCommands.Last<EnchantTry>()?.IsDropped = true;
    }

    /// <summary>The server has an answer to that offer.</summary>
    /// <returns>false if it isn't the latest one.</returns>
    internal static bool EndUltimateOffer(UltimateGearEnchantResultSaveCommandBody offer)
    {
        bool isLatest = App.Current.Preferences.GetText(OfferKey) == Write(offer);
        if (isLatest) App.Current.Preferences.Delete(OfferKey);
        return isLatest;
    }

    internal void LoseUltimateOffer(HeroGear gear)
    {
        WhenOpen(UltimateRefineryWindow, window => window.ShowOffer(gear, null));
        Tell("A05_TXT_243");
    }

    internal static bool IsSavingUltimateOffer => IsUnanswered(ClientCommandName.kCommand_UltimateGearEnchantResultSave);

    /// <summary>The player finds the offer as he has left it.</summary>
    internal void ReturnToUltimateOffer()
    {
        if (IsSavingUltimateOffer || KeptOffer() is not { } offer || Hero.FindGear($"{offer.gearId}") is not { } gear) return;
        ShortCutUltimateRefinery(UltimateRefineryTabs.Enchant, gear.AccountHeroGearId);
        WhenOpen(UltimateRefineryWindow, window => window.ShowOffer(gear, offer.attributes));
    }

    static UltimateGearEnchantResultSaveCommandBody KeptOffer()
    {
        string kept = App.Current.Preferences.GetText(OfferKey);
        if (kept == "") return null;
        try
        {
            var offer = new UltimateGearEnchantResultSaveCommandBody();
            offer.Deserialize(new PacketReader(Convert.FromBase64String(kept)));
            return offer;
        }
        catch (Exception e) when (e is FormatException or CodecException)
        {
            Log.Warning($"The offer that was kept can't be read: {e.Message}");
            return null;
        }
    }
}
