namespace Zererizoz.Client;

/// <summary>A pet that follows its hero or carries him.</summary>
public partial class CPetObject : Behaviour
{
    public void ChangeScale(float fScale) => NotBuilt();
}
