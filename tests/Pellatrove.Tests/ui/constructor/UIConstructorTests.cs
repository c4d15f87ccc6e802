using injection;
using pellatrove.misc;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using Xunit;

namespace pellatrove.ui.constructor;

/// <summary>Screens are built from their templates and change with the window's shape.</summary>
public class UIConstructorTests : ScreenTestBase
{
    const string BOX = """
        {'type': 'sprite', 'instanceName': 'Box_BR', 'x': -20, 'y': -10, 'layers': [
          {'type': 'sprite', 'instanceName': 'ButtonOk', 'layers': [
            {'type': 'text', 'instanceName': 'tfLabel', 'width': 90, 'height': 30, 'fontSize': 20, 'align': 'center'}]},
          {'type': 'sprite', 'layers': []}]}
        """;

    const string WIDE = "{'width': 850, 'height': 640, 'layers': [" + BOX + "]}";

    const string HIGH = "{'width': 400, 'height': 640, 'layers': [" + BOX + """
        , {'type': 'sprite', 'instanceName': 'List', 'layers': [
          {'type': 'sprite', 'instanceName': 'Thumb', 'layers': []}]}]}
        """;

    [Fact]
    public void Another_shape_keeps_what_both_templates_have()
    {
        write(("wide", WIDE), ("high", HIGH));
        Assert.Equal((true, false), (has("high"), has("square")));
        _repository.resizer.resize(1280, 800);
        var screen = show(new Screen());
        screen.onResize(null);
        Assert.Equal(1.25, screen.uiScale);
        Assert.Equal((1004, 630), (screen._box.x, screen._box.y));
        Assert.Null(screen._list);

        var button = screen._ok;
        screen.getTextField("Box.ButtonOk.tfLabel")!.text = "Go";
        _repository.resizer.resize(800, 1280);
        Assert.Equal(2, screen.uiScale);
        Assert.Equal((380, 630), (screen._box.x, screen._box.y));
        Assert.Same(button, screen._ok);
        Assert.Equal("Go", screen.getTextField("Box.ButtonOk.tfLabel")!.text);
        Assert.Equal(2, screen._box.numChildren);

        // What came with the second template is as alive as the rest, also in its own fields.
        Assert.Equal("List 1", $"{screen._list!.name} {screen._list.births}");
        Assert.Same(screen.getElement("List.Thumb"), screen._list._thumb);

        _repository.resizer.resize(1280, 800);
        Assert.Null(screen._list);
        Assert.Null(screen.getElement("List"));
        Assert.Equal(1, screen.births);

        static bool has(string name) => UITemplateManager.getInstance().hasTemplateJson(LIBRARY, name);
    }

    [Fact]
    public void A_cleaned_screen_can_be_built_again()
    {
        write(("wide", WIDE), ("high", HIGH));
        var screen = show(new Screen());
        screen.onResize(null);
        var button = screen._ok;
        screen.clean();
        Assert.Null(screen._ok);
        Assert.True(button!.disposed);
        Assert.Equal(0, screen.numChildren);

        screen.onResize(null);
        Assert.NotNull(screen._ok);
        Assert.NotSame(button, screen._ok);
    }

    [Fact]
    public void An_element_of_another_kind_takes_the_place_of_the_old()
    {
        write(("text", "{'layers': [{'type': 'text', 'instanceName': 'A', 'width': 10, 'height': 10, 'align': 'left'}]}"),
            ("sprite", "{'layers': [{'type': 'sprite', 'instanceName': 'A'}, {'type': 'shape', 'instanceName': 'B'}]}"));
        var screen = show(new UIConstructor());
        screen.buildOrUpdateUI(template("sprite"));
        screen.buildOrUpdateUI(template("text"));
        Assert.IsAssignableFrom<TextField>(screen.getElement("A"));
        screen.buildOrUpdateUI(template("sprite"));
        Assert.IsType<Sprite>(screen.getElement("A"));
        Assert.Equal(1, screen.numChildren);
    }

    [Fact]
    public void Subclasses_can_use_other_paths()
    {
        write(("moved", """
            {'layers': [
              {'type': 'sprite', 'instanceName': 'Box', 'layers': [{'type': 'sprite', 'instanceName': 'ButtonOk'}]},
              {'type': 'sprite', 'instanceName': 'Panel', 'layers': [{'type': 'sprite', 'instanceName': 'ButtonOk'}]}]}
            """));
        var screen = show(new MovedScreen());
        screen.buildOrUpdateUI(template("moved"));
        Assert.Equal("Panel", screen._box.name);
        Assert.Same(screen.getElement("Panel.ButtonOk"), screen._ok);
    }

    [Theory]
    [InlineData("Name_CC", "sprite", "Name sprite center center")]
    [InlineData("Box_BR", "sprite", "Box sprite right bottom")]
    [InlineData("ButtonOk", "sprite", "ButtonOk button left top")]
    [InlineData("animation_idle_TL", "sprite", "animation_idle animation left top")]
    [InlineData("ContainerAnimation", "sprite", "ContainerAnimation sprite left top")]
    public void Names_tell_kind_and_side(string name, string type, string expected)
    {
        var layer = new TemplateLayer(new() { ["instanceName"] = name, ["type"] = type }, "");
        Assert.Equal(expected, $"{layer.instanceName} {layer.type} {layer.hAlign} {layer.vAlign}");
    }

    [Fact]
    public void A_text_takes_its_looks_from_the_template()
    {
        var format = new TemplateLayer(new()
        {
            ["instanceName"] = "tfName_VB",
            ["type"] = "text",
            ["align"] = "left",
            ["fontColor"] = "0xFF8000",
            ["filters"] = new List<object?> { new ValueMap { ["type"] = "dropShadow", ["distance"] = 4.0, ["blurX"] = "2" } },
        }, "").textFormat!;
        Assert.Equal(("bottom", 0xFF8000u), (format.vertAlign, format.fontColor));
        var style = format.style!;
        Assert.Equal((TextStyle.STYLE_SHADOW, 4f, 0f, 2f), (style.type, style.x, style.y, style.blur));
    }

    [Fact]
    public void The_console_lists_what_a_screen_holds()
    {
        var screen = show(new UIElement());
        var box = new Sprite { name = "Box", x = 1.5f, y = 3, scaleX = 2 };
        box.addChild(new Quad(10, 20) { name = "Icon", y = 1, alpha = 0.5f });
        screen.addChild(box);
        screen.addChild(new Sprite());
        Assert.Equal("""
            "Box"  -  Sprite  (1.5,3) [20x20] , scaleXY=(2,1)
                "Icon"  -  Quad  (0,1) [10x20] , alpha=0.5


            """, screen.__debug_traceUIChildren());
    }

    class Screen : UIOrientation
    {
        [Element("Box")] public Sprite _box;
        [Element("Box.ButtonOk")] public UIButton? _ok;
        [Element("List")] public Panel? _list;
        public int births;

        public Screen() => autoScale = true;

        public override void onUIInitialized() => births++;
        public override TemplateData getTemplateSocialLandscape() => template("wide");
        public override TemplateData getTemplateSocialPortrait() => template("high");
    }

    [ElementMoved("Box", "Panel")]
    class MovedScreen : Screen;

    class Panel : UIElement
    {
        [Element("Thumb")] public Sprite _thumb;
        public int births;

        public override void onUIInitialized() => births++;
    }
}
