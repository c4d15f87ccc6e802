using quorlin.display;
using quorlin.text;

namespace Toolkit.Tests.quorlin.pictures;

/// <summary>Texts in the computer's own fonts, each as large as its box allows, whatever the font.</summary>
static class DeviceTextScene
{
    static readonly string[] _texts =
    [
        "Grüße von Ñandú", "Вкусный ужин", "مرحبا (عالم) Anna 50%", "夕食の時間です", "สวัสดีชาวโลก", "안녕하세요 여러분",
    ];

    public static void fill(Sprite root)
    {
        for (var i = 0; i < _texts.Length; i++)
        {
            var field = TextScene.add(root, 10, 8 + i * 51, 240, 46, _texts[i], "FallbackFont", 60);
            field.autoScale = true;
            if (i % 2 == 1)
                field.style = new TextStyle { type = "glow", color = 0x602000 };
        }
        TextScene.add(root, 270, 8, 200, 150, "猫が七匹います。夕食の時間です。", "FallbackFont", 38).autoScale = true;
        TextScene.add(root, 270, 170, 200, 140, "اللُّعبَةُ\nالجَميلَة", "FallbackFont", 60).autoScale = true;
    }
}
