namespace Zererizoz.Client;

public sealed partial class PopupQuestControl : Behaviour;
