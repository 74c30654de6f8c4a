namespace Zererizoz.Client;

/// <summary>A menu that a main quest opens.</summary>
public partial class MenuActivation(WPDMenuActivation row) : IRecord
{
    public const int kDailyQuestActivationNo = 15, kSupressQuestActivationNo = 16, kFlyingActivationNo = 32, kPetRidingActivationNo = 35;

    public int ActivationNo { get; } = row.activationNo;
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId; // the hero has to be past it
    public string Title { get; } = Config.Dic[row.titleKey];
    public string TitleKey { get; } = row.titleKey;
    public int IconId { get; } = row.iconId; // its button
    public int MenuType { get; } = row.menuType; // the button's group
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public int DisplayType { get; } = row.displayType; // 1 its button is hidden until then, 2 always there, 3 it is a skill's
    public bool IsMenuActivated => RequiredMainQuestId < Config.SelectedPlayCharacter.MainQuestId;
    int IRecord.Id => ActivationNo;
}
