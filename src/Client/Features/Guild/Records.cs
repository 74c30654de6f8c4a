namespace Zererizoz.Client;

public partial class Guild;
public partial class GuildBuff;
public partial class GuildDonationEntry;
public partial class GuildDungeon;
public partial class GuildMemberGrade;
public partial class GuildProduct;
