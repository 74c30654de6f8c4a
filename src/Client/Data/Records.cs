namespace Zererizoz.Client;

public partial class BanWord;
public partial class GameTip;
