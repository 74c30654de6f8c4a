namespace Zererizoz.LocalRealm;

/// <summary>A place without a start or an end, to which heroes come and go.</summary>
abstract class EndlessRun : Run
{
    protected EndlessRun(Realm realm, Venture venture) : base(realm, venture, new(Wait: null, Limit: double.PositiveInfinity, Stay: 0)) => Start();

    protected override void Conclude(Member member) { }
    protected override void OnCutOff(Member member) { }
    protected override SEBServerEventBody ExitEvent(int continentId) => null;
}
