/*
 * Prints three reports on the console: level and loudness of every built sound, the tuning of
 * plucked notes, and what is heard in a recorded fight of each class. The first two need no
 * running game: one reads finished clips from the bundles, the other makes each note anew from the
 * sound files' own notation. For the fight, a Tape takes the place of the app's sound device,
 * passes everything on to a real mixer and keeps what it hears. Loudness is in decibels
 * throughout, so factors such as volume and gain are added, not multiplied.
 */
using System.Text.RegularExpressions;
using Zererizoz.Client.Tests;
using Zererizoz.Content;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;
using Mixer = Zererizoz.Engine.Desktop.Mixer;

namespace Zererizoz.Benchmarks;

/// <summary>
/// Measures what the game sounds like: each sound by itself, the plucked notes' tuning, and what a player hears while his hero fights.
/// Effects of one kind should lie within 3 dB of each other, no note should be off by more than 5 cents, and a fight
/// never be so loud that the mixer must press it.
/// </summary>
static partial class Sounds
{
    const int FightSeconds = 60, JellyId = 101;

    public static void Run()
    {
        string content = Path.Combine(BuiltContent.Folder, "..", "..", "content");
        PrintSounds();
        PrintTuning(Directory.EnumerateFiles(content, "*.sounds", SearchOption.AllDirectories).Order());
        for (int classId = 1; classId <= 3; classId++) PrintFight(classId);
    }

    // --- Each sound ---

    static void PrintSounds()
    {
        Console.WriteLine($"{"sound",-48}{"seconds",8}{"peak dB",9}{"loudest 100 ms",16}{"all, LUFS",11}");
        using var app = new App();
        foreach (string path in (string[])[BuiltContent.Resources, .. Directory.EnumerateFiles(BuiltContent.Bundles, "sound_*").Order()])
        {
            var bundle = app.Bundles.OpenFile(path);
            foreach (string name in bundle.Names<SoundClip>())
            {
                var clip = bundle.Load<SoundClip>(name);
                var sound = SamplesOf(clip);
                Console.WriteLine($"{name,-48}{clip.Length,8:0.00}{Decibels(sound.Max(MathF.Abs)),9:0.0}"
                    + $"{Loudness.OfLoudestMoment(sound, clip.SampleRate),16:0.0}{Loudness.OfAll(sound, clip.SampleRate),11:0.0}");
            }
        }
    }

    /// <summary>
    /// Brings 16-bit samples into the range from -1 to just below 1, so that full scale is 0 dB.
    /// </summary>
    static float[] SamplesOf(SoundClip clip) => Array.ConvertAll(clip.Samples, sample => sample / 32768f);
    /// <summary>
    /// A factor of 0.5 gives about -6 dB. The lower bound keeps silence at -100 dB instead of minus
    /// infinity.
    /// </summary>
    static float Decibels(float factor) => 20 * MathF.Log10(MathF.Max(factor, 1e-5f));

    // --- Plucked notes ---

    static void PrintTuning(IEnumerable<string> files)
    {
        Console.WriteLine($"\n{"plucked notes of",-30}{"furthest off, cents",20}");
        var known = new Dictionary<string, float>();
        foreach (string file in files)
        {
            var notes = File.ReadLines(file).Select(line => line.Trim()).Where(line => line.StartsWith("pluck ", StringComparison.Ordinal))
                .SelectMany(line => Note().Matches(line).Select(note => note.Value)).Distinct().ToList();
            if (notes.Count == 0) continue;
            // Many files share notes, and measuring one is slow, so each note is measured once for
            // all files.
            foreach (string note in notes) known.TryAdd(note, CentsOff(note));
            string worst = notes.MaxBy(note => MathF.Abs(known[note]));
            Console.WriteLine($"{Path.GetFileName(file),-30}{known[worst],20:0.0} ({worst})");
        }
    }

    /// <summary>
    /// Matches names such as C4, F#3 or Bb2; the octave is a single digit.
    /// </summary>
    [GeneratedRegex("[A-G][#b]?[0-9]")]
    private static partial Regex Note();

    /// <summary>Plays the note alone and looks for the pitch at which it is strongest.</summary>
    static float CentsOff(string note)
    {
        var sound = new SoundFile($"sound note\n  pluck {note}/1").Make().Single().Samples;
        float pitch = SoundFile.Pitch(note);
        // Searches coarsely first, from -200 to 200 cents in steps of 10, then within 10 cents of
        // the best in steps of 0.5. A note 13.4 cents too high is found at 10 and then at 13.5.
        // Nothing beyond 210 cents can be reported.
        float best = Enumerable.Range(-20, 41).Select(step => step * 10f).MaxBy(Strength);
        return Enumerable.Range(-20, 41).Select(step => best + step * 0.5f).MaxBy(Strength);

        double Strength(float cents)
        {
            // The angle by which a tone of the tried pitch advances per sample; 1,200 cents double
            // the pitch. The rate is that of the content's mixer, not of the desktop mixer which
            // the alias above names.
            double turn = Math.Tau * pitch * Math.Pow(2, cents / 1200) / Content.Mixer.Rate, real = 0, imaginary = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                // Fades the note in and out with a Hann window. Without it, the abrupt ends would
                // smear the strength over neighbouring pitches and blur the peak.
                double part = sound[i] * (1 - Math.Cos(Math.Tau * i / sound.Length));
                real += part * Math.Cos(turn * i);
                imaginary += part * Math.Sin(turn * i);
            }
            // The square of the strength is enough, as it is only compared.
            return real * real + imaginary * imaginary;
        }
    }

    // --- A fight ---

    /// <summary>A hero with all his skills fights by himself among a herd, and is recorded.</summary>
    static void PrintFight(int classId)
    {
        using var game = Hunt.Begin(Hunt.Harmless, classId, JellyId, level: 30);
        var tape = new Tape();
        game.App.SoundDevice = tape;
        // Music that started before the tape was put in went to the former device, so the current
        // tune is started again.
        if (PlayedGame.Scene.ControlledView is Client.InGame view) view.PlayBGM(view.PlayedBgmKey, view.PlayedBgmLoop);
        PlayedGame.Player.Control.AutoBattle(true);
        for (int frame = 0; frame < FightSeconds * StartedGame.FramesPerSecond; frame++)
        {
            // The game goes first, so that sounds begun in this frame are in the stretch recorded
            // next. Both advance by the same time.
            game.Frame();
            tape.Record(1f / StartedGame.FramesPerSecond);
        }
        Console.WriteLine($"\nA fight of class {classId}, {FightSeconds} seconds: {tape.PressedCount} samples too loud, peak {Decibels(tape.Peak):0.0} dB");
        Console.WriteLine($"{"heard",-48}{"times",8}{"loudest 100 ms",16}");
        foreach (var group in tape.Heard.GroupBy(one => one.Clip).OrderByDescending(group => group.Max(one => one.Volume)))
        {
            float loudness = Loudness.OfLoudestMoment(SamplesOf(group.Key), group.Key.SampleRate) + Decibels(Mixer.Gain);
            // The median, so a few very near or far plays don't decide; of four volumes it takes
            // the third smallest.
            float volume = group.Select(one => one.Volume).Order().ElementAt(group.Count() / 2);
            Console.WriteLine($"{group.Key.Name,-48}{group.Count(),8}{loudness + Decibels(volume),16:0.0}");
        }
    }

    /// <summary>Hears what the loudspeakers would play.</summary>
    sealed class Tape : ISoundDevice
    {
        readonly Mixer mixer = new();
        readonly Dictionary<int, (SoundClip Clip, float Volume)> heard = [];

        public IEnumerable<(SoundClip Clip, float Volume)> Heard => heard.Values;
        public float Peak { get; private set; }

        /// <summary>What the mixer has had to press.</summary>
        public int PressedCount { get; private set; }

        public int Play(SoundClip clip, float volume, bool loops, float fromSecond)
        {
            int voice = mixer.Play(clip, volume, loops, fromSecond);
            // One entry per voice number, which is what the report counts. It outlives Stop, so
            // ended sounds are still reported.
            heard[voice] = (clip, volume);
            return voice;
        }

        public void SetVolume(int voice, float volume)
        {
            mixer.SetVolume(voice, volume);
            // Keeps the highest volume a voice ever had; fading out doesn't make it count as
            // quiet.
            if (heard.TryGetValue(voice, out var one)) heard[voice] = (one.Clip, MathF.Max(one.Volume, volume));
        }

        public void Stop(int voice) => mixer.Stop(voice);

        public void Record(float seconds)
        {
            // Rounds down to whole moments before multiplying, so that every channel gets equally
            // many samples.
            float[] sound = new float[(int)(seconds * Mixer.SampleRate) * Mixer.Channels];
            mixer.Mix(sound);
            Peak = MathF.Max(Peak, sound.Max(MathF.Abs));
            PressedCount += sound.Count(sample => MathF.Abs(sample) > Mixer.Knee);
        }
    }
}
