using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz.WindowTests;

public class MixerTests
{
    const int Rate = Mixer.SampleRate;

    readonly Mixer mixer = new();

    /// <summary>A second of sound that rises evenly from silence to full loudness.</summary>
    static SoundClip Rising(int rate = Rate) => new("rising", rate, 1, [.. Enumerable.Range(0, rate).Select(i => (short)(i * 32767L / rate / Mixer.Gain))]);

    static SoundClip Even(float left, float right) =>
        new("even", Rate, 2, [.. Enumerable.Range(0, Rate * 2).Select(i => (short)((i % 2 == 0 ? left : right) * 32768 / Mixer.Gain))]);

    /// <returns>the last sample of the next seconds, left and right.</returns>
    (float Left, float Right) After(float seconds)
    {
        var output = new float[(int)(seconds * Rate) * 2];
        mixer.Mix(output);
        return (MathF.Round(output[^2], 2), MathF.Round(output[^1], 2));
    }

    [Theory]
    [InlineData(Rate, false, 0, 0.5f, 0.5f)]
    [InlineData(22050, false, 0, 0.5f, 0.5f)]     // another sample rate changes neither pitch nor length
    [InlineData(Rate, false, 0.25f, 0.5f, 0.75f)]
    [InlineData(Rate, false, 0.25f, 0.8f, 0)]
    [InlineData(Rate, true, 0.25f, 0.85f, 0.1f)]
    [InlineData(Rate, true, 5.25f, 0.5f, 0.75f)]
    [InlineData(Rate, false, 5.25f, 0.5f, 0)]
    public void A_clip_plays_from_its_place_to_its_end_or_round_and_round(int rate, bool loops, float from, float seconds, float loudness)
    {
        mixer.Play(Rising(rate), 1, loops, from);
        Assert.Equal((loudness, loudness), After(seconds));
    }

    [Fact]
    public void Voices_add_up_each_with_its_volume_until_they_are_stopped()
    {
        int first = mixer.Play(Even(0.5f, -0.25f), 0.5f, true, 0), second = mixer.Play(Even(0.25f, 0.25f), 1, true, 0);
        Assert.Equal((0.5f, 0.12f), After(0.1f));
        mixer.SetVolume(first, 1);
        Assert.Equal((0.75f, 0), After(0.1f));
        int third = mixer.Play(Even(0.5f, 0), 1, true, 0);
        Assert.Equal((1, 0), After(0.1f));   // louder than loud is pressed, not turned over
        mixer.Stop(second);
        mixer.Stop(third);
        Assert.Equal((0.5f, -0.25f), After(0.1f));
        mixer.Stop(first);
        Assert.Equal((0, 0), After(0.1f));
    }

    [Fact]
    public void A_crowd_that_strikes_at_once_is_hardly_louder_than_three()
    {
        var blow = Even(0.3f, 0.3f);
        for (int i = 0; i < 20; i++) mixer.Play(blow, 1, loops: false, 0);
        Assert.Equal((0.55f, 0.55f), After(0.1f));
    }
}
