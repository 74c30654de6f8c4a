using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Zererizoz.Client;

// What the chosen game server is asked over the web, before the realtime link stands.

/// <summary>Refused with 1 when the login fails, 101 for an unknown token, 102 when the server is full, 103 when it is closed to the player.</summary>
public sealed class LoginGSCommand() : GameServerCommand<LoginGSResponse>("GameLogin")
{
    /// <summary>From the auth server's login.</summary>
    public string UserAccessToken;

    public int VirtualGameServerId;
}

/// <summary>The reply also has the account's heroes, which the start scene reads from its content.</summary>
public sealed class LoginGSResponse : CommandResponse
{
    /// <summary>If so, the reply has nothing else.</summary>
    public bool IsMaintenance;

    /// <summary>The hero who was played last.</summary>
    public int LastCharacterAccountId { get; private set; }

    public string ServerTime { get; private set; }

    protected override void HandleBody()
    {
        if (IsMaintenance) return;
        Config.AccessToken = Content.Get<string>("gameAccessToken");
        LastCharacterAccountId = Content.Get<int>("lastAccountHeroId");
        Config.AccountId = Content.Get<string>("accountId");
        ServerTime = Content.Get<string>("serverTime");
        Config.GameEnvSetting = new() { MetaDataVersion = Content.Get<JsonObject>("gameEnvSetting").Get<int>("metaDataVersion") };
    }
}

public sealed class GameDataGSCommand() : GameServerCommand<GameDataGSResponse>("GameMetaDatas")
{
    [JsonPropertyName("accessToken")]
    public string GameAccessToken;
}

public sealed class GameDataGSResponse : CommandResponse
{
    /// <summary>A <see cref="WPDGameDatas"/> as Base64 text, packed as <see cref="PackedText"/> does.</summary>
    public string GameDatas;

    public WPDGameDatas GameData { get; } = new();

    protected override void HandleBody()
    {
        string record = PackedText.UnZipFromBase64(GameDatas);
        GameData.DeserializeFromBase64String(record);
        TextCache.Write(Config.FN_GAME_DATA, record);
    }
}

public sealed class CreateAccountHeroGSCommand() : GameServerCommand<CreateAccountHeroGSResponse>("CreateAccountHero")
{
    [JsonPropertyName("accessToken")]
    public string GameAccessToken;

    /// <summary>The hero's class.</summary>
    [JsonPropertyName("heroId")]
    public int CharacterId;

    public int FaceId;
    public string Name;
}

public sealed class CreateAccountHeroGSResponse : CommandResponse
{
    public sealed record NewHero(int AccountHeroId, int HeroId, int FaceId, string Name, int Tradition, int Level);

    public NewHero AccountHero;

    public Character Character { get; private set; }

    protected override void HandleBody() => Character = new()
    {
        CharacterAccountId = AccountHero.AccountHeroId,
        CharacterId = AccountHero.HeroId,
        FaceId = AccountHero.FaceId,
        Name = AccountHero.Name,
        Tradition = AccountHero.Tradition,
        Level = AccountHero.Level,
    };
}

public sealed class DeleteAccountHeroGSCommand() : GameServerCommand<DeleteAccountHeroGSResponse>("DeleteAccountHero")
{
    [JsonPropertyName("accessToken")]
    public string GameAccessToken;
    [JsonPropertyName("accountHeroId")]
    public int CharacterAccountId;
}

public sealed class DeleteAccountHeroGSResponse : CommandResponse
{
    [JsonPropertyName("deletedAccountHeroId")]
    public int CharacterAccountId;
}

public sealed class BannersInfoGSCommand() : GameServerCommand<BannersInfoGSResponse>("Banners")
{
    public int LanguageId;
}

public sealed class BannersInfoGSResponse : CommandResponse
{
    /// <summary>Read on demand: a list that can't be read doesn't make the command fail.</summary>
    public Banners[] Banners => Content.Get<Banners[]>("banners");
}
