using Xunit;

namespace Zererizoz.Client.Tests;

public class KoreanParticleTests
{
    [Theory]
    [InlineData("달빛 검을(를) 사용했습니다.", "달빛 검을 사용했습니다.")]
    [InlineData("부활 두루마리을(를) 사용했습니다.", "부활 두루마리를 사용했습니다.")]
    [InlineData("금괴이(가) 부족합니다. 수정이(가) 부족합니다.", "금괴가 부족합니다. 수정이 부족합니다.")]
    [InlineData("길드원에서 임원(으)로, 길드에서 마을(으)로, 전투에서 평화(으)로", "길드원에서 임원으로, 길드에서 마을로, 전투에서 평화로")]
    [InlineData("주사위 1(으)로, 3(으)로, 5(으)로 100을(를)", "주사위 1로, 3으로, 5로 100을")]
    [InlineData("[<color=#8FE3FF>가죽 장화</color>]을(를) 획득했습니다.", "[<color=#8FE3FF>가죽 장화</color>]를 획득했습니다.")]
    [InlineData("새내기(이)라고, 여행자 셋(이)라고", "새내기라고, 여행자 셋이라고")]
    [InlineData("mirabel@mail.com(으)로 메일을", "mirabel@mail.com(으)로 메일을")]
    [InlineData("을(를)", "을(를)")]
    public void The_particle_fits_the_word_before_it(string written, string said) => Assert.Equal(said, KoreanParticles.Settle(written));
}
