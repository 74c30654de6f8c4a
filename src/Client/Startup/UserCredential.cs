using System.Text.Json;
using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

/// <summary>What an account signs in with. The device keeps it where nobody else can read it.</summary>
public sealed record UserCredential(string UserId, string UserSecret)
{
    /// <returns>none unless both parts are there.</returns>
    public static UserCredential Load(string idKey, string secretKey)
    {
        var store = App.Current.ProtectedStore;
        string id = store.Get(idKey), secret = store.Get(secretKey);
        return id == "" || secret == "" ? null : new(id, secret);
    }

    public void Save(string idKey, string secretKey)
    {
        var store = App.Current.ProtectedStore;
        store.Set(idKey, UserId);
        store.Set(secretKey, UserSecret);
    }

    /// <summary>All who have been guests on this device, the last one at the end. Nothing else leads back to their heroes.</summary>
    public static UserCredential[] Guests
    {
        get
        {
            var former = JsonSerializer.Deserialize<UserCredential[]>(App.Current.ProtectedStore.Get(FormerGuests, "[]"));
            UserCredential[] all = [Load(OtherGuestId, OtherGuestSecret), .. former, Load(GuestUserCredentialId, GuestUserCredentialSecret)];
            return [.. all.OfType<UserCredential>().Distinct()];
        }
        set
        {
            var store = App.Current.ProtectedStore;
            store.Set(FormerGuests, JsonSerializer.Serialize(value[..^1]));
            value[^1].Save(GuestUserCredentialId, GuestUserCredentialSecret);
            foreach (string key in (string[])[OtherGuestId, OtherGuestSecret]) store.Delete(key);
        }
    }
}
