using quorlin.text;
using Xunit;

namespace Toolkit.Tests.quorlin.text;

public class ArabicTests
{
    // The right column holds what is seen from left to right, in the forms that join the letters.
    [Theory]
    [InlineData("سلام", "\ufee1\ufefc\ufeb3")] // The second and third letter are written as one.
    [InlineData("مدرسة", "\ufe94\ufeb3\ufead\ufeaa\ufee3")]
    [InlineData("پیچ", "\ufb7b\ufbff\ufb58")]
    [InlineData("لَا", "\u064e\ufefb")]
    [InlineData("ماء (Anna) 50%", "50% (Anna) \ufe80\ufe8e\ufee3")]
    [InlineData("(ماء): 1,000", "1,000 :(\ufe80\ufe8e\ufee3)")]
    [InlineData("ماء, Level 5", "Level 5 ,\ufe80\ufe8e\ufee3")]
    [InlineData("Level of ماء 5!", "Level of 5 \ufe80\ufe8e\ufee3!")]
    public void LettersAreJoinedAndStandFromRightToLeft(string text, string seen)
    {
        text = ArabicLetters.join(text);
        var order = new WritingOrder(text);
        text = order.mirror(text);
        var line = text.Select(static (_, i) => new CharLocation<DeviceGlyph>(default, i, 0, 0)).ToArray();
        order.arrange<DeviceGlyph>(line);
        Assert.Equal(seen, string.Concat(line.Select(place => text[place.index])));
    }
}
