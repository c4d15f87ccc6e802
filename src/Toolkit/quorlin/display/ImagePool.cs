namespace quorlin.display;

/// <summary>The supply of images. They have no texture yet: call <see cref="Image.initImage"/>.</summary>
public class ImagePool : DisplayPool<Image>
{
    public static ImagePool? instance;

    public override void Woken() => instance = this;
}
