using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>The machine's loudspeakers.</summary>
sealed unsafe partial class SoundDevice : ISoundDevice, IDisposable
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Filler(void* buffer, uint samples);

    /// <summary>How loud the library leaves either side of a stream that plays in the middle.</summary>
    const float MiddleLoudness = 0.6875f;

    readonly Mixer mixer = new();
    readonly Filler filler; // kept, or it would be collected while the sound system still calls it
    readonly AudioStream stream;

    /// <returns>none if the machine has no sound device.</returns>
    public static SoundDevice Open()
    {
        Hush();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        return Raylib.IsAudioDeviceReady() ? new() : null;
    }

    SoundDevice()
    {
        filler = (buffer, samples) => mixer.Mix(new(buffer, (int)samples * Mixer.Channels));
        stream = Raylib.LoadAudioStream(Mixer.SampleRate, 32, Mixer.Channels);
        Raylib.SetAudioStreamCallback(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(filler));
        Raylib.SetAudioStreamVolume(stream, 1 / MiddleLoudness);
        Raylib.PlayAudioStream(stream);
    }

    public int Play(SoundClip clip, float volume, bool loops, float fromSecond) => mixer.Play(clip, volume, loops, fromSecond);
    public void SetVolume(int voice, float volume) => mixer.SetVolume(voice, volume);
    public void Stop(int voice) => mixer.Stop(voice);

    public void Dispose()
    {
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        GC.KeepAlive(filler);
    }

    /// <summary>On a machine without a device the sound library would fill the terminal with its search for one.</summary>
    static void Hush()
    {
        try
        {
            snd_lib_error_set_handler(&Ignore);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Then there is nobody to hush.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* text) { }

    [LibraryImport("libasound.so.2")]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
}
