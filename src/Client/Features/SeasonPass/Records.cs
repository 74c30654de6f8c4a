namespace Zererizoz.Client;

public partial class HeroDeduzPassEvent;
