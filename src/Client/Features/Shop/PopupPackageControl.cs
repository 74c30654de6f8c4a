/*
 * Takes a list of package products but only calls NotBuilt.
 */
namespace Zererizoz.Client;

public sealed partial class PopupPackageControl : Behaviour
{
    public void DisplayPackage(List<PackageProduct> list) => NotBuilt();
}
