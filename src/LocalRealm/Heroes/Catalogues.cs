namespace Zererizoz.LocalRealm;

/// <summary>The parts of a snapshot that are the same for every hero: the shops' shelves, the draws' lists and the kinds of pets.</summary>
sealed class Catalogues : Feature
{
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        Shops.Describe(snapshot);
        Draws.Describe(snapshot);
        snapshot.petInstances = Pets.Instances;
        snapshot.petInstanceAttrs = Pets.InstanceAttributes;
    }
}
