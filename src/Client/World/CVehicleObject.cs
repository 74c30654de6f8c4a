namespace Zererizoz.Client;

/// <summary>A flying mount, folded on a hero's back or under the hero in the air.</summary>
public partial class CVehicleObject : Behaviour
{
    public void Kill() => Object.Destroy();
}
