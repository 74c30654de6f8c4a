namespace Zererizoz.Client;

/// <summary>A menu that a main quest opens.</summary>
public partial class MenuActivation(WPDMenuActivation row) : IRecord
{
    public const int kDailyQuestActivationNo = MenuNo.DailyQuests, kSupressQuestActivationNo = MenuNo.SuppressionQuests,
        kFlyingActivationNo = MenuNo.Flight, kPetRidingActivationNo = MenuNo.Pets;

    /// <summary>Its button is hidden until then, is always there, or is a skill's.</summary>
    public const int DisplayType_NewIcon = 1, DisplayType_ExsitIcon = 2, DisplayType_SkillIcon = 3;

    public int ActivationNo { get; } = row.activationNo;
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId; // the hero has to be past it
    public string Title { get; } = Config.Dic[row.titleKey];
    public string TitleKey { get; } = row.titleKey;
    public int IconId { get; } = row.iconId; // its button
    public int MenuType { get; } = row.menuType; // the button's group
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public int DisplayType { get; } = row.displayType;
    public int FirstMainQuestId => RequiredMainQuestId + 1; // the first at which it is open
    public bool IsMenuActivated => RequiredMainQuestId < Hero.MainQuestId;
    int IRecord.Id => ActivationNo;
}
