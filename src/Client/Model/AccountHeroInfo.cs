using System.Text.Json.Serialization;

namespace Zererizoz.Client;

/// <summary>Asks for all there is to know about one of the account's heroes. Refused with 101 when it isn't the account's.</summary>
public sealed class AccountHeroInfoGSCommand() : GameServerCommand<AccountHeroInfoGSResponse>("AccountHeroPacketInfo")
{
    [JsonPropertyName("accessToken")]
    public string GameAccessToken;
    [JsonPropertyName("accountHeroId")]
    public int CharacterAccountId;
}

public sealed class AccountHeroInfoGSResponse : CommandResponse
{
    /// <summary>A <see cref="WPDAccountHeroInfo"/> as Base64 text.</summary>
    public string AccountHeroInfo;

    /// <summary>The hero as the snapshot describes it; whoever asked selects it.</summary>
    public Character Character { get; private set; }

    protected override void HandleBody()
    {
        var info = new WPDAccountHeroInfo();
        info.DeserializeFromBase64String(AccountHeroInfo);
        info.CompleteLists();
        Character = new HeroInfoLoad(info, Config).Run();
    }
}
