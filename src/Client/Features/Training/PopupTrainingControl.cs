namespace Zererizoz.Client;

public sealed partial class PopupTrainingControl : Behaviour;
