using pellatrove.misc;
using pellatrove.social.fb;
using Xunit;

namespace pellatrove.social;

public class SocialUserTests
{
    /// <summary>The network leaves out what a person doesn't want known.</summary>
    [Theory]
    [InlineData("""{"id":"7","first_name":"Mia","last_name":"Rose","picture":{"data":{"url":"a.jpg"}}}""", "[7|Mia|0|a.jpg]", 0)]
    [InlineData("""{"id":7,"first_name":"Mia","birthday":"04/17/1990","gender":"female","installed":true}""", "[7|Mia|INGAME|1990|]", 1)]
    [InlineData("""{"first_name":"Tom","birthday":"04/17","gender":"male","picture":{"data":null}}""", "[0|Tom|0|]", 0)]
    [InlineData("""{"birthday":"","picture":"a.jpg","currency":"EUR"}""", "[0||0|]", 0)]
    public void Profiles_are_read(string record, string expected, int gender)
    {
        var profile = new FbMobileApi().parseProfile(JsonExtension.jsonToDictionary(record)!);
        Assert.Equal(expected, profile.toString());
        Assert.Equal(gender, profile.gender);
    }
}
