namespace Zererizoz.Client;

/// <summary>What a main quest brings.</summary>
public sealed partial class PopupQuestRewardControl : Behaviour;
