using System.IO;
using LayoutShow;
using Platform;
using quorlin.display;
using quorlin.text;
using Xunit;

namespace pollywink.ui;

/// <summary>Every text of the interface has room, whatever the language.</summary>
public class LayoutTextsTests
{
    /// <summary>A text that must shrink more than this is too long for its place.</summary>
    const float LEAST_SIZE = 0.65f;

    /// <summary>In units of the design; smaller letters can't be read.</summary>
    const float LEAST_FONT = 11;

    /// <summary>Letters of a word that looks lost in the last line.</summary>
    const int SHORT_WORD = 9;

    public static TheoryData<string> languages =>
        [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Assets", "Embed", "locale")).Order()
            .Select(static file => Path.GetFileNameWithoutExtension(file))];

    [Theory]
    [MemberData(nameof(languages))]
    public void No_text_is_cut_off_or_covers_another(string language)
    {
        var faults = new List<string>();
        foreach (var (width, height) in ((int, int)[])[(850, 640), (480, 850)])
        {
            using var layout = new ShownLayout(HostMode.Headless, width, height);
            var samples = new Samples(language);
            foreach (var template in ShownLayout.Templates.Where(name => isShown(name, width < height)))
            {
                var screen = layout.Show(template, samples);
                var texts = findTexts(screen).ToList();
                faults.AddRange(texts.Where(static text => text.mRealFontSize < text.fontSize * LEAST_SIZE
                        || text.mRealFontSize * text.sceneNode.WorldScale.Y < LEAST_FONT)
                    .Select(text => $"{template}: {text.name} is too small for \"{text.text}\""));
                faults.AddRange(from first in texts
                                from second in texts
                                where string.CompareOrdinal(first.text, second.text) < 0 && touch(boxOf(first), boxOf(second))
                                select $"{template}: \"{first.text}\" covers \"{second.text}\"");
                screen.removeFromParent(true);
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults.Distinct()));
    }

    /// <summary>With a button below it, a message has room for one or two short sentences.</summary>
    [Theory]
    [MemberData(nameof(languages))]
    public void What_lessons_say_can_be_read(string language)
    {
        var faults = new List<string>();
        var samples = new Samples(language);
        using var layout = new ShownLayout(HostMode.Headless, 850, 640);
        foreach (var template in new[] { "TutorialMessage_landscape", "TutorialMessage_portrait" })
        {
            var text = findTexts(layout.Show(template, samples)).Single(static text => text.name == "tfMessage");
            foreach (var (key, said) in samples.Texts("tutorial_group0_"))
            {
                text.text = said;
                Host.Step();
                if (text.mRealFontSize < text.fontSize * LEAST_SIZE) faults.Add($"{key} is too long: \"{said}\" {text.mRealFontSize / text.fontSize}");

                // Without a word that stood alone, there is a line less.
                var (size, height, end) = (text.mRealFontSize, text.mMesh.Extent.Size.Y, said.LastIndexOf(' '));
                if (end < 0 || said.Length - end > SHORT_WORD) continue;

                text.text = said[..end];
                Host.Step();
                if (text.mRealFontSize == size && text.mMesh.Extent.Size.Y < height - size / 2) faults.Add($"{key} ends with a lonely word: \"{said}\"");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults.Distinct()));
    }

    /// <summary>Some layouts have another one for high windows.</summary>
    static bool isShown(string template, bool isHigh) => isHigh
        ? !template.Contains("_landscape") && !ShownLayout.Templates.Any(other => other == template + "_portrait" || other == template + "Mob")
        : !template.Contains("_portrait");

    static IEnumerable<TextField> findTexts(DisplayObjectContainer container)
    {
        foreach (var child in container.children)
        {
            if (!child.visible) continue;

            if (child is TextField { text.Length: > 0, textBounds: not null } text) yield return text;
            if (child is not DisplayObjectContainer inner) continue;

            foreach (var found in findTexts(inner)) yield return found;
        }
    }

    /// <summary>The letters themselves, without the soft edge of their pictures.</summary>
    static Box boxOf(TextField text)
    {
        var edge = new Vec2(text.mRealFontSize / 6, text.mRealFontSize / 6);
        var (extent, node) = (text.mMesh.Extent, text.sceneNode);
        return new Box(node.ToWorld(extent.Min + edge), node.ToWorld(extent.Max - edge));
    }

    static bool touch(Box a, Box b) => a.Min.X < b.Max.X && b.Min.X < a.Max.X && a.Min.Y < b.Max.Y && b.Min.Y < a.Max.Y;
}
