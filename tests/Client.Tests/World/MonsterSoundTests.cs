using Xunit;

namespace Zererizoz.Client.Tests;

public class MonsterSoundTests
{
    [Fact]
    public void A_monster_without_sounds_of_its_own_has_those_of_its_shape_or_of_all()
    {
        using var game = PlayedGame.Alone();
        var ear = new Ear();
        game.App.SoundDevice = ear;

        foreach (string sound in (string[])["0563_attack_cast", "0503_attack_cast", "0002_skill02_hit", "0002_yawn"])
            SoundController.Instance.PlayMonsterSound($"sound_mon_{sound}");

        Assert.Equal(["sound_mon_0563_attack_cast", "sound_mon_0003_attack_cast", "sound_mon_{id}_skill02_hit"], ear.Heard.Select(clip => clip.Name));
    }
}
