using Xunit;

namespace Platform;

public class ComputerTests
{
    [Theory]
    [InlineData("de", "de")]
    [InlineData("fi:sv_SE.UTF-8:de:en", "de")]
    [InlineData("en_GB:de", "en")]
    [InlineData("nn-NO", "no")]
    [InlineData(":pt", "pt_br")]
    [InlineData("eo", "en")]
    [InlineData("", "en")]
    public void TheGameSpeaksTheFirstOfThePlayersLanguagesThatItKnows(string wished, string language) =>
        Assert.Equal(language, Computer.LanguageFor(wished.Split(':')));
}
