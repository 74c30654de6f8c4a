using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What every hero finds alike: stores and pets, before he has touched any of it.</summary>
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
