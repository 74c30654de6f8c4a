namespace Zererizoz.Client;

public partial class DailyQuest;
public partial class SuppressionQuest;
