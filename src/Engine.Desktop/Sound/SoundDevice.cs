using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zererizoz.Engine.Desktop;

/// <summary>The machine's loudspeakers.</summary>
sealed unsafe class SoundDevice : ISoundDevice, IDisposable
{
    readonly Mixer mixer = new();
    readonly GCHandle self;
    readonly SDL_AudioStream* stream;
    float[] samples = [];

    /// <returns>none if the machine has no sound device.</returns>
    public static SoundDevice Open()
    {
        // Without a card ALSA would fill the terminal with its search for one. A sound server may be elsewhere.
        if (!Directory.Exists("/dev/snd")) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var device = new SoundDevice();
        if (device.stream != null) return device;
        device.Dispose();
        return null;
    }

    /// <summary>Somebody can hear it. A sound server that has ended takes all devices along, and SDL doesn't find it again.</summary>
    public static bool IsConnected
    {
        get
        {
            int count;
            SDL_free(SDL_GetAudioPlaybackDevices(&count));
            return count > 0;
        }
    }

    SoundDevice()
    {
        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Mixer.Channels, freq = Mixer.SampleRate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>The sound system asks for more, on a thread of its own.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint device, SDL_AudioStream* stream, int missingBytes, int allBytes) =>
        ((SoundDevice)GCHandle.FromIntPtr(device).Target).Fill(missingBytes / sizeof(float));

    void Fill(int count)
    {
        if (samples.Length < count) samples = new float[count];
        mixer.Mix(samples.AsSpan(0, count));
        fixed (float* data = samples) SDL_PutAudioStreamData(stream, (nint)data, count * sizeof(float));
    }

    public int Play(SoundClip clip, float volume, bool loops, float fromSecond) => mixer.Play(clip, volume, loops, fromSecond);
    public void SetVolume(int voice, float volume) => mixer.SetVolume(voice, volume);
    public void Stop(int voice) => mixer.Stop(voice);

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
