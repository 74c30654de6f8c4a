namespace Zererizoz.Client;

/// <summary>The names under which the player's preferences are stored.</summary>
public static class PreferenceKeys
{
    // --- Texts ---

    public const string ClientText = "ClientText";
    public const string ClientTextLanguage = "ClientTextLanguage"; // missing in folders of earlier versions
    public const string GameMetaData = "GameMetaData";
    public const string UserCredentialId = "UserCredentialId";
    public const string UserCredentialSecret = "UserCredentialSecret";
    public const string GuestUserCredentialId = "GuestUserCredentialId";
    public const string GuestUserCredentialSecret = "GuestUserCredentialSecret";
    public const string FormerGuests = "FormerGuests";
    public const string OtherGuestId = "OtherGuestId", OtherGuestSecret = "OtherGuestSecret"; // one of them, from earlier versions
    public const string DesktopPlayer = "DesktopPlayer";
    public const string Satisfaction = "Satisfaction";
    public const string Language = "Language";
    public const string NoticeUrl = "NoticeUrl";
    public const string Blessing = "Blessing"; // with the hero's id

    /// <summary>The hero's id follows.</summary>
    public const string UltimateOffer = "UltimateOffer", Killer = "Killer";

    // --- Whole numbers ---

    public const string UnchosenLanguage = "UnchosenLanguage"; // the first server spoke no other
    public const string FirstLogin = "FirstLogin";
    public const string ImageResource = "ImageId";
    public const string FirstPlay = "FirstPlay";
    public const string AgeSetting = "AgeSetting";
    public const string AgreeViewAds = "AgreeViewAds";
    public const string ViewAdsInPlayerSetting = "ViewAdsInPlayerSetting";
    public const string AgreeAccessAuthority = "AgreeAccessAuthority";
    public const string BackgroundSoundId = "BackgroundSoundId";
    public const string SfxSoundId = "SfxSoundId";
    public const string QualityLevelId = "QualityLevelId";
    public const string NotLoadingEffectId = "NotLoadingEffectId";
    public const string NotLoadingUserId = "NotLoadingUserId";
    public const string NotLoadingMyPetId = "NotLoadingMyPetId";
    public const string ShowHelp = "ShowHelp";
    public const string MPPortionId = "MpPortionId";
    public const string AutoBattleRangeId = "AutoBattleRangeId";
    public const string AutoReviveId = "AutoReviveId";
    public const string AutoEvadeId = "AutoEvadeId";
    public const string AutoCounterAttackId = "AutoCounterAttackId";
    public const string AutoBuffSkillId = "AutoBuffSkillId";
    public const string MaintainAutoBattleId = "MaintainAutoBattleId";
    public const string UserPickWarehouseAuto = "UserPickWarehouseAuto";
    public const string UserPickPetWarehouseAuto = "UserPickPetWarehouseAuto";
    public const string UserWarehouseAuto = "UserWarehouseAuto";
    public const string FieldPvpModeId = "FieldPvpModeId";

    /// <summary>The hero's id follows.</summary>
    public const string TalkDue = "TalkDue", LessonDue = "LessonDue", TeamBattlefieldVote = "TeamBattlefieldVote";

    /// <summary>How the device speaks, sounds and draws, whatever server the player is at. All others are kept for each server.</summary>
    public static readonly string[] OfDevice =
        [Language, UnchosenLanguage, BackgroundSoundId, SfxSoundId, QualityLevelId, NotLoadingEffectId, NotLoadingUserId, NotLoadingMyPetId];
}
