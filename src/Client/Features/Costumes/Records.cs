namespace Zererizoz.Client;

public partial class Costume;
public partial class CostumeCollection;
public partial class CostumeCollectionBuff;
public partial class CostumeCollectionEntry;
public partial class CostumeProduct;
public partial class CostumeProductMaster;
public partial class CostumeSeries;
public partial class CostumeType;
public partial class HeroCostume;
public partial class PickAvailableCostume;
