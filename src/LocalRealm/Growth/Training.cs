using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Nobody gathers experience by the clock here. Clients take it that their hero does until they are told otherwise.</summary>
sealed class Training : Feature
{
    public override void Describe(Player player, HeroLoginResponseBody entry) => player.Send(new SEBTrainingEndEventBody());
}
