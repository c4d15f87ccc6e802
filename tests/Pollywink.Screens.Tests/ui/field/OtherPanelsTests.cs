using injection;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game.quests;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.field;
using pellatrove.ui.field.events;
using pellatrove.ui.field.quorlinImp;
using pellatrove.ui.field.quorlinImp.items;
using pollywink.ui.field;
using Pollywink.Tests.state;
using quorlin.display;
using quorlin.textures;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.ui.field;

/// <summary>What other games may have around their boards.</summary>
public class OtherPanelsTests
{
    [Fact]
    public void Panels_slide_over_their_side_of_the_window_and_back()
    {
        using var game = new StartedGame(width: 640, height: 960);
        game.play(1);
        var slider = new Slider((GameFieldUI)game.level.getUI()!);
        slider.initialise();
        var (ends, home) = (0, slider.places);
        slider.addEventListener(Event.COMPLETE, _ => ends++);
        slider.playHideAnimation();
        slider.playHideAnimation();
        game.step(60);
        List<(float, float)> ways = [.. home.Zip(slider.places, static (from, to) => (to.x - from.x, to.y - from.y))];
        Assert.Equal([(0, -300), (0, 300), (-300, 0), (300, 0)], ways);

        slider.playShowAnimation();
        Assert.NotEqual(home, slider.places);
        game.step(60);
        Assert.Equal(home, slider.places);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void The_screen_says_when_its_panels_have_gone_and_come()
    {
        using var game = new StartedGame();
        game.play(1);
        var (screen, news) = (new Screen(), new List<string>());
        foreach (var type in new[] { GameFieldUIEvent.HIDE_COMPLETE, GameFieldUIEvent.SHOW_COMPLETE })
            screen.dispatcher.addEventListener(type, _ => news.Add($"{screen.panels} {screen.visible}"));
        screen.hideUI();
        screen.showUI();
        Assert.Equal(["stateHidedUI False", "stateShowedUi True"], news);
        screen.dispose();
    }

    [Fact]
    public void Friends_stand_as_high_as_their_scores_until_they_are_overtaken()
    {
        using var game = new StartedGame();
        game.play(1);
        foreach (var id in new[] { "1", "2", "3" }) UserRepository.registerUser(new SocialUser(id, id, "", "photo" + id), overwrite: true);
        var bar = new Bar();
        bar.setMaxScores(1000);
        bar.setTopList([friend("1", 9000), friend("2", 500), friend("3", 500)]);
        Assert.Equal([("photo1", 100, 1), ("photo2", 150, 1), ("photo3", 155, 1)], bar.friends);

        bar.dropAvatars(600);
        game.step(70);
        Assert.Equal([("photo1", 100, 1), ("photo2", 200, 0), ("photo3", 200, 0)], bar.friends);

        static FriendTopData friend(string id, int scores) => new() { socialId = id, scores = scores };
    }

    [Fact]
    public void Boosters_can_be_chosen_before_a_level()
    {
        using var game = new StartedGame();
        game.play(1);
        var (pictures, owned) = (new Pictures(), Repository.getInstance().user.boosters);
        var layout = new TemplateData("", "");
        layout.initilizeFromJson("""
            {"layers": [{"type": "button", "instanceName": "Tile", "layers": [
              {"type": "sprite", "instanceName": "ContainerImage"}, {"type": "sprite", "instanceName": "LevelBoosterSelectedBg"},
              {"type": "sprite", "instanceName": "LevelBoosterCountBg"}, {"type": "sprite", "instanceName": "LevelBoosterAddBg"},
              {"type": "text", "instanceName": "tfCount", "width": 50, "height": 30, "fontSize": 20, "align": "center"}]}]}
            """);
        var shelf = new Shelf();
        shelf.buildOrUpdateUI(layout);
        var tile = shelf.tile;

        Assert.Equal("wand_disabled ", show(3, isThere: false));
        Assert.False(tile.touchable);
        Assert.Equal("wand Add", show(0));
        Assert.True(tile.touchable);
        Assert.Equal("wand Count 3", show(3));
        tile.selectedChange();
        Assert.Equal("wand Selected", look());

        tile.updateAsInviteReward(new RewardDO(new ValueMap { ["name"] = "unlimitedLives", ["count"] = 7200.0 }), pictures);
        Assert.Equal("HeartIconInfinite Count 2 h", look());

        string show(int count, bool isThere = true)
        {
            owned.setCount("wand", count);
            tile.updateData("wand", selected: false, new StartBoosterData { available = isThere }, pictures);
            return look();
        }

        string look()
        {
            Assert.Equal(1, tile.getContainer("ContainerImage")!.numChildren);
            var ground = new[] { "Selected", "Count", "Add" }.SingleOrDefault(kind => tile.getElement($"LevelBooster{kind}Bg")!.visible);
            var count = tile.getTextField("tfCount")!;
            return $"{pictures.last} {ground}{(count.visible ? " " + count.text : "")}";
        }
    }

    /// <summary>Panels that the layout fixes to each side of a high window.</summary>
    sealed class Slider(GameFieldUI ui) : GameFieldUIAnimator(ui)
    {
        public List<(float x, float y)> places => _animate.ConvertAll(static panel => (panel.x, panel.y));

        public override List<DisplayObject> getObjectsToAnimate() =>
            [.. new[] { "LevelProgress", "BoostersBlock", "TutorialSkip", "Settings" }.Select(name => _ui.getElement(name)!)];
    }

    sealed class Screen : PollywinkGameFieldUI
    {
        public string panels => _stateUI;
    }

    sealed class Bar : AvatarController
    {
        public Bar() => (_barLength, _minY) = (100, 200);

        public List<(string?, float, float)> friends => _avatars.ConvertAll(static avatar => (avatar.url, avatar.y, avatar.alpha));
    }

    sealed class Shelf : UIConstructor
    {
        [Element("Tile")] public StartBoosterTile tile;
    }

    sealed class Pictures : AtlasArray
    {
        public string? last;

        public override QuorlinTexture? getTexture(string textureName, bool allowNull = false)
        {
            last = textureName;
            return AtlasManager.uiAtlases.getTexture("BoosterIconWandBg");
        }
    }
}
