using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.events;
using Xunit;

namespace pellatrove.ui.constructor;

/// <summary>Buttons shrink under the pointer, and click when it is let go on them.</summary>
public class UIButtonTests : ScreenTestBase
{
    readonly UIConstructor _screen;
    int _clicks;

    public UIButtonTests()
    {
        write(("buttons", """
            {'layers': [
              {'type': 'button', 'instanceName': 'ButtonOk', 'x': 100, 'y': 50, 'layers': [
                {'type': 'image', 'instanceName': 'up', 'width': 200, 'height': 80},
                {'type': 'text', 'instanceName': 'tfLabel', 'width': 180, 'height': 60, 'fontSize': 20, 'align': 'center'}]},
              {'type': 'checkbox', 'instanceName': 'CheckboxShare', 'x': 100, 'y': 300, 'layers': [
                {'type': 'image', 'instanceName': 'up', 'width': 40, 'height': 40},
                {'type': 'image', 'instanceName': 'CheckIcon', 'width': 40, 'height': 40}]}]}
            """));
        _screen = show(new UIConstructor());
        _screen.buildOrUpdateUI(template("buttons"));
        _screen.addEventListener(Event.TRIGGERED, _ => _clicks++);
        point(0, 0, false);
    }

    [Theory]
    [InlineData(200, 90, 1)]
    [InlineData(308, 90, 1)]
    [InlineData(340, 90, 0)]
    public void A_click_ends_on_the_button_or_close(float x, float y, int clicks)
    {
        var button = _screen.getButton("ButtonOk")!;
        point(200, 90, true, 12);
        Assert.Equal((110, 54), (button.x, button.y), new Near());
        Assert.Equal((0.9f, 0.9f), (button.scaleX, button.scaleY), new Near());

        point(x, y, true);
        point(x, y, false, 12);
        Assert.Equal(clicks, _clicks);
        Assert.Equal((100, 50), (button.x, button.y), new Near());
    }

    [Fact]
    public void A_disabled_button_is_dead_and_has_its_size()
    {
        var button = _screen.getButton("ButtonOk")!;
        button.enabled = false;
        point(200, 90, true);
        point(200, 90, false);
        Assert.Equal(0, _clicks);

        button.enabled = true;
        button.addEventListener(Event.TRIGGERED, _ => button.enabled = false);
        point(200, 90, true, 12);
        point(200, 90, false, 12);
        Assert.Equal(1, _clicks);
        Assert.Equal((1, 1), (button.scaleX, button.scaleY), new Near());
    }

    [Fact]
    public void Code_can_change_the_looks_of_each_state()
    {
        var button = _screen.getButton("ButtonOk")!;
        var (up, over, disabled) = (button.upState!, new Quad(200, 80) { visible = false }, new Quad(200, 80) { visible = false });
        button.addChild(over);
        button.addChild(disabled);
        (button.overState, button.disabledState) = (over, disabled);
        assertShown(up);
        button.state = TouchState.OVER;
        assertShown(over);
        button.enabled = false;
        assertShown(disabled);
        button.enabled = true;

        point(200, 90, true, 12);
        button.scaleWhenDown = 0.5f;
        step(12);
        Assert.Equal((150, 70), (button.x, button.y), new Near());

        void assertShown(DisplayObject shown)
        {
            foreach (var picture in new[] { up, over, disabled }) Assert.Equal(picture == shown, picture.visible);
        }
    }

    [Fact]
    public void Listeners_of_a_check_box_see_the_new_value()
    {
        var box = (UICheckBox)_screen.getElement("CheckboxShare")!;
        Assert.False(box.getElement("CheckIcon")!.visible);
        var seen = false;
        box.addEventListener(Event.TRIGGERED, _ => seen = box.@checked);
        point(120, 320, true);
        point(120, 320, false);
        Assert.True(seen);
        Assert.True(box.getElement("CheckIcon")!.visible);
    }

    sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) =>
            MathF.Abs(a.Item1 - b.Item1) < 0.01f && MathF.Abs(a.Item2 - b.Item2) < 0.01f;

        public int GetHashCode((float, float) pair) => 0;
    }
}
