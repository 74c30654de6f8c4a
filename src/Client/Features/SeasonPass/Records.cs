namespace Zererizoz.Client;

public partial class DeduzPassEvent;
public partial class DeduzPassProduct;
public partial class HeroDeduzPassEvent;
