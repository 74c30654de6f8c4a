using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

/// <summary>Pictures, sounds and fonts in bundles.</summary>
static class StandardKinds
{
    public static void AddTo(App app)
    {
        var kinds = app.AssetKinds;
        kinds.Add("sprite", ReadSprite, (bundle, name) => SpriteFamily.Make(app, bundle, name));
        kinds.Add("sprites", file => new SpriteFamily(file.Text));
        kinds.Add("sound", ReadSound);
        kinds.Add("font", ReadFont);
    }

    /// <summary>The info tells how it is stretched: "border=20 20 20 20;overhang=8;tiled=true", each only if it is so.</summary>
    static Sprite ReadSprite(AssetFile file)
    {
        var texture = PictureFile.Read(file.Data) ?? throw new InvalidDataException("it is no picture");
        var info = file.Info.Split(';').Select(part => part.Split('=')).Where(part => part.Length == 2).ToDictionary(part => part[0], part => part[1]);
        return new(file.Name, texture)
        {
            Border = info.TryGetValue("border", out string border)
                ? SettingText.Vector4(border.Contains(' ') ? border : $"{border} {border} {border} {border}", null) : Vector4.Zero,
            Overhang = info.TryGetValue("overhang", out string overhang) ? SettingText.Parsed<float>(overhang, null) : 0,
            IsTiled = info.ContainsKey("tiled"),
        };
    }

    /// <summary>The info is the sample rate, and how much each playing varies. The data are 16-bit samples of one channel.</summary>
    static SoundClip ReadSound(AssetFile file)
    {
        var info = file.Info.Split(' ');
        return new(file.Name, int.Parse(info[0], CultureInfo.InvariantCulture), 1, MemoryMarshal.Cast<byte, short>(file.Data).ToArray())
        {
            Variation = info.Length > 1 ? float.Parse(info[1], CultureInfo.InvariantCulture) : 0,
        };
    }

    /// <summary>The text is a language, and "bold" if it is.</summary>
    static Font ReadFont(AssetFile file)
    {
        var words = file.Text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
        return new(file.Name, words[0], words.Contains("bold") ? FontCut.Bold : FontCut.Plain);
    }
}
