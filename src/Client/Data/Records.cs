namespace Zererizoz.Client;

public partial class BanWord;
public partial class GameConfig;
public partial class GameTip;
