using System.Numerics;

namespace Zererizoz.Client;

// Pictures that don't come in bundles.
public partial class ConfigStore
{
    /// <summary>Below the game's folder; each language has a folder of its own in it.</summary>
    public const string ImageResourceDirectory = "/images";

    public List<ImageResource> ImageResourceList { get; set; }
    public Dictionary<int, Sprite> FreeChargeBackgroundList { get; } = [];
    public Dictionary<string, Sprite> PurchaseEventBannerImageList { get; } = [];

    /// <summary>Fills an image with a downloaded picture, behind what else it holds; with none if there is no such file.</summary>
    /// <param name="stretches">false keeps the picture's proportions, as large as there is room.</param>
    public void SetImage(Image image, string fileName, bool stretches = true)
    {
        image.Object.Active = true;
        bool isPlainName = fileName != null && fileName.IndexOfAny(['/', '\\', ':', '\0']) < 0; // a server's name leads nowhere else
        var picture = !isPlainName ? null : PictureFile.Load($"{App.Current.DataFolder}{ImageResourceDirectory}/{Language}/{fileName}.png");
        var view = ViewIn(image.Object);
        view.Enabled = picture != null;
        view.Sprite = picture == null ? null : new(fileName, picture);
        var room = image.Rectangle.RealSize;
        view.Rectangle.Size = stretches || picture == null ? Vector2.Zero
            : new Vector2(picture.Width, picture.Height) * Math.Min(room.X / picture.Width, room.Y / picture.Height) - room;
    }

    static Image ViewIn(SceneObject holder)
    {
        const string Name = "ImageViewer";
        if (holder.Find<Image>(Name) is var known && known != null) return known;
        var view = new SceneObject(Name, holder);
        view.MoveFirst();
        var image = view.Add<Image>();
        image.TakesTouches = false;
        (image.Rectangle.AnchorMin, image.Rectangle.AnchorMax, image.Rectangle.Size) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        return image;
    }
}
