using pellatrove.ui.components.textInput;
using Platform;
using quorlin.text;
using Xunit;

namespace pellatrove.ui.components;

public class TextInputTests : ScreenTestBase
{
    const string PLACEHOLDER = "Search";

    [Fact]
    public void A_click_on_the_text_lets_the_player_change_it()
    {
        var field = show(new TextField(200, 40, PLACEHOLDER, "FallbackFont", 20, 0));
        (field.x, field.y) = (100, 100);
        var changes = 0;
        var input = new TextInputWrapper(field, PLACEHOLDER, () => changes++);
        input.activate();

        click(400, 400);
        Assert.True(field.visible);
        click(150, 120);
        Assert.False(field.visible);
        Host.Type("Mia");
        step();
        click(400, 400);
        Assert.Equal(("Mia", true), (field.text, field.visible));
        Assert.True(changes > 0);

        click(150, 120);
        input.deactivate();
        Assert.True(field.visible);
        click(150, 120);
        Assert.Equal(("Mia", true), (field.text, field.visible));
    }

    static void click(float x, float y)
    {
        point(x, y, true);
        point(x, y, false);
    }
}
