using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

/// <summary>Pictures, sounds and fonts in bundles.</summary>
static class StandardKinds
{
    public static void AddTo(AssetKinds kinds)
    {
        kinds.Add("sprite", ReadSprite, SpriteFamily.Make);
        kinds.Add("sprites", file => new SpriteFamily(file.Text));
        kinds.Add("sound", ReadSound);
        kinds.Add("font", ReadFont);
    }

    /// <summary>The info is the border: left, bottom, right, top; none for pictures that stretch as a whole.</summary>
    static Sprite ReadSprite(AssetFile file)
    {
        var texture = PictureFile.Read(file.Data) ?? throw new InvalidDataException("it is no picture");
        return new(file.Name, texture) { Border = file.Info == "" ? Vector4.Zero : SettingText.Vector4(file.Info, null) };
    }

    /// <summary>The info is the sample rate; one channel of 16-bit samples.</summary>
    static SoundClip ReadSound(AssetFile file) =>
        new(file.Name, int.Parse(file.Info, CultureInfo.InvariantCulture), 1, MemoryMarshal.Cast<byte, short>(file.Data).ToArray());

    /// <summary>The text is a language, and "bold" if it is.</summary>
    static Font ReadFont(AssetFile file)
    {
        var words = file.Text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
        return new(file.Name, words[0], words.Contains("bold"));
    }
}
