namespace Zererizoz.Client;

/// <summary>Hides its object as soon as it has woken, until code shows it.</summary>
public sealed class DeactivateMe : Behaviour
{
    protected override void Wake() => Object.Active = false;
}
