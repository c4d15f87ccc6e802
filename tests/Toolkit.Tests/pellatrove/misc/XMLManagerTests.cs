/*
 * Fixes how XML configuration turns into the same maps and lists that JSON would give.
 * XMLManager.clean types a single text, and XMLStringToObject builds the tree from elements and
 * attributes. The trees are compared as JSON text, and refused documents must end in an
 * XmlException.
 */
using System.Xml;
using pellatrove.misc;
using Xunit;

namespace Toolkit.Tests.pellatrove.misc;

public class XMLManagerTests
{
    /// <summary>
    /// Conversion is narrow: "0", "0.5" and "1e5" stay texts, while "1.2.3" is read as far as 1.2.
    /// A written \n becomes a line break in "a\nb" but not in the text that begins with a minus.
    /// </summary>
    [Theory]
    [InlineData("true", true)]
    [InlineData("True", "True")]
    [InlineData("5", 5.0)]
    [InlineData("-5.5", -5.5)]
    [InlineData("1.2.3", 1.2)]
    [InlineData("0", "0")]
    [InlineData("0.5", "0.5")]
    [InlineData("-", "-")]
    [InlineData("1e5", "1e5")]
    [InlineData("3:4", "3:4")]
    [InlineData(@"a\nb", "a\nb")]
    [InlineData(@"-a\nb", @"-a\nb")]
    public void Values_take_the_form_that_they_have_in_JSON(string text, object value) =>
        Assert.Equal(value, XMLManager.clean(text, parseLineBreaks: true));

    /// <summary>
    /// Attributes of the root are left out, as a='1' shows. Of several text pieces the first
    /// becomes nodeValue, CDATA gives none, and a prefixed name such as n:b is stored as b.
    /// </summary>
    [Theory]
    [InlineData("<l a='1'><img>3</img><stars bronze='10'/><cell/> <!-- - --> <cell/></l>",
        """{"img":[{"nodeValue":3}], "stars":[{"bronze":10}], "cell":[{}, {}]}""")]
    [InlineData("<l xmlns:n='n'><a>x<n:b/>y</a><a><![CDATA[x]]></a></l>", """{"a":[{"nodeValue":"x", "b":[{}]}, {}]}""")]
    [InlineData("<l/>", "{}")]
    public void Elements_become_maps_with_a_list_for_each_name(string xml, string json) =>
        Assert.Equal(json, JsonExtension.toJson(XMLManager.XMLStringToObject(xml)));

    /// <summary>
    /// With the root kept, it is wrapped in a list like any other element and its attributes
    /// appear.
    /// </summary>
    [Fact]
    public void The_root_can_be_kept()
    {
        var document = XMLManager.XMLStringToObject("<l a='1'><b/></l>", keepRootNode: true);
        Assert.Equal("""{"l":[{"a":1, "b":[{}]}]}""", JsonExtension.toJson(document));
    }

    /// <summary>
    /// In the first row an attribute and a child element would both claim the key "b". The second
    /// has a document type declaration, and the third has a tag that is never closed.
    /// </summary>
    [Theory]
    [InlineData("<l><a b='1'><b/></a></l>")]
    [InlineData("<!DOCTYPE l [<!ENTITY e SYSTEM 'file:///etc/passwd'>]><l><a>&e;</a></l>")]
    [InlineData("<l><a></l>")]
    public void Ambiguous_unsafe_and_broken_documents_are_refused(string xml) =>
        Assert.Throws<XmlException>(() => XMLManager.XMLStringToObject(xml));

    /// <summary>
    /// The tags are balanced, so the refusal comes from the depth and not from broken XML.
    /// </summary>
    [Fact]
    public void Deep_nesting_is_refused() => Assert.Throws<XmlException>(() => XMLManager.XMLStringToObject(
        string.Concat(Enumerable.Repeat("<a>", 100_000)) + string.Concat(Enumerable.Repeat("</a>", 100_000))));
}
