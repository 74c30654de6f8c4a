using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

public sealed class FaultyRunTests
{
    /// <summary>It goes wrong once, and again when it is closed.</summary>
    sealed class FaultyRun : Run
    {
        public FaultyRun(Realm realm) : base(realm, Venture.StoryDungeon, new(Wait: null, Limit: 60, Stay: 0)) => After(0, Fail);

        static void Fail() => throw new InvalidOperationException("on purpose");

        public override void Close() => Fail();
        protected override bool GoesOnAlone => true;
        protected override void Conclude(Member member) { }
        protected override SEBServerEventBody ExitEvent(int continentId) => null;
    }

    [Fact]
    public void A_fault_in_one_run_stops_neither_the_others_nor_the_save()
    {
        var folder = Directory.CreateTempSubdirectory("runs");
        var warnings = new List<string>();
        RealmOptions options = new() { Time = new FrameClock(), Warn = warnings.Add, SaveFile = Path.Combine(folder.FullName, "realm.json") };
        using (var realm = new Realm(options))
        {
            FaultyRun[] runs = [new(realm), new(realm)];
            realm.Service();
            Assert.Equal(runs.Length, warnings.Count);
            realm.Of<Laurels>().Winners[Venture.Arena] = 7;
        }
        using (var realm = new Realm(options)) Assert.Equal(7, realm.Of<Laurels>().Winners[Venture.Arena]);
        folder.Delete(recursive: true);
    }
}
