/*
 * Fixes the output of two formatters: Sprintf.format, with printf-like directives, and
 * StringUtils.format, which fills $ places in texts. Several rows differ from C, so the expected
 * strings are the rule here and not the printf manual.
 */
using pellatrove.misc;
using Xunit;

namespace Toolkit.Tests.pellatrove.misc;

public class SprintfTests
{
    /// <summary>
    /// Halves are rounded away from zero on the decimal digits: 2.675 gives 2.68, although its
    /// binary value lies just below the half. A width counts sign and prefix, so %#08x writes 0x
    /// and six digits. %d on a text reads its leading number, %g keeps six decimals, a missing
    /// value is written as null and a lone % at the end disappears.
    /// </summary>
    [Theory]
    [InlineData("%01.2f", 4.99f, "4.99")]
    [InlineData("%01.2f", 0.5f, "0.50")]
    [InlineData("%01.2f", 10f, "10.00")]
    [InlineData("%01.2f", 1.005f, "1.01")]
    [InlineData("%.2f", 2.675, "2.68")]
    [InlineData("%.0f", -2.5, "-3")]
    [InlineData("%f", 1e20, "100000000000000000000.000000")]
    [InlineData("%5d|", 42, "   42|")]
    [InlineData("%-5d|", 42, "42   |")]
    [InlineData("%05d", -42, "-0042")]
    [InlineData("%0d", -5, "-5")]
    [InlineData("%d", "12 stones", "12")]
    [InlineData("%+d", 5, "+5")]
    [InlineData("% d", 5, " 5")]
    [InlineData("%.3d", 7, "007")]
    [InlineData("%.0d", 0, "")]
    [InlineData("%d", -2.7, "-2")]
    [InlineData("%ld", 3, "3")]
    [InlineData("%#08x", 255, "0x0000ff")]
    [InlineData("%X", -1, "FFFFFFFF")]
    [InlineData("%e", 12345, "1.234500e+04")]
    [InlineData("%e", 0.00123, "1.230000e-03")]
    [InlineData("%e", 0, "0.000000e+00")]
    [InlineData("%g", 0.5, "0.500000")]
    [InlineData("%G", 1e30, "1.000000E+30")]
    [InlineData("%.3s", "abcdef", "abc")]
    [InlineData("%5s", "ab", "   ab")]
    [InlineData("%c%%", "xyz", "x%")]
    [InlineData("%s%s", 5, "5null")]
    [InlineData("100%", 5, "100")]
    public void Directives_write_what_printf_writes(string format, object value, string expected) =>
        Assert.Equal(expected, Sprintf.format(format, [value]));

    /// <summary>
    /// The width is a minimum: 1 is padded to 01, but 100 is not cut.
    /// </summary>
    [Fact]
    public void Values_are_taken_in_order() =>
        Assert.Equal("01:05:100%", Sprintf.format("%02d:%02d:%02d%%", [1, 5, 100]));

    /// <summary>
    /// The digit after $ does not select a value: "$2, $1, $1!" takes "3", then 10, then nothing.
    /// Just one digit belongs to a place, so "$10" becomes "3" followed by a plain 0.
    /// </summary>
    [Theory]
    [InlineData("$1 of $2", "3 of 10")]
    [InlineData("$2, $1, $1!", "3, 10, !")]
    [InlineData("$10 and $", "30 and $")]
    public void Places_in_texts_are_filled_in_the_order_in_which_they_stand(string text, string expected) =>
        Assert.Equal(expected, StringUtils.format(text, ["3", 10.0]));
}
