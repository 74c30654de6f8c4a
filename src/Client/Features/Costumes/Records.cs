namespace Zererizoz.Client;

public partial class HeroCostume;
