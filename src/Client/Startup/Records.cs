namespace Zererizoz.Client;

public partial class AccountHeroBlock;
public partial class Banners;
public partial class ImageResource;
public partial class Server;
public partial class TrackingLocation;
public partial class User;
