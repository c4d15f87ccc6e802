using pellatrove.quorlin.animation;
using quorlin;
using quorlin.display;
using Xunit;

namespace Toolkit.Tests.rigwell;

public sealed class RigwellAnimationClipTests : SkeletonTestBase
{
    readonly RigwellAnimationClip _clip;
    readonly List<string> _ended = [];

    public RigwellAnimationClipTests()
    {
        _ = new Quorlin(new Sprite());
        _clip = new RigwellAnimationClip();
        Quorlin.current!.stage.addChild(_clip);
        read("""
            {"name":"doll","bone":[{"name":"hand","transform":{"x":20}},{"name":"hat"}],
                "skin":[{"name":"skin","slot":[{"name":"hat","parent":"hat","display":[{"name":"A","type":"image"}]}]}],
                "animation":[
                    {"name":"doll_start","duration":10,"fadeInTime":0,"timeline":[{"name":"hat","frame":[{"duration":10}]}]},
                    {"name":"doll","duration":10,"loop":0,"fadeInTime":0,"tweenEasing":0,"timeline":[
                        {"name":"hat","frame":[{"duration":10}]},
                        {"name":"hand","frame":[{"duration":5},{"duration":5,"transform":{"x":100}}]}]}]}
            """);
        Assert.True(_clip.initialize(_factory, "doll"));
    }

    [Fact]
    public void CallsBackOnceWhenTheAnimationEnds()
    {
        _clip.gotoAndPlay(null, onCompleteCallback: () => _ended.Add("replaced"));
        _clip.gotoAndPlay("", 2, playAgain);
        _clip.advanceTime(0.5f);
        Assert.Empty(_ended);
        _clip.advanceTime(0.5f);
        Assert.Equal(["first"], _ended);
        _clip.advanceTime(0.5f);
        _clip.advanceTime(0.5f);
        Assert.Equal(["first", "second"], _ended);
        Assert.Equal(1, Quorlin.current!.juggler.activeCount);

        _clip.destroy();
        Assert.Equal(0, Quorlin.current.juggler.activeCount);
        _clip.advanceTime(1);
    }

    [Fact]
    public void TheIntroductionLeadsOverToTheLoop()
    {
        _clip.playIntroAndLoop();
        Assert.Equal("doll_start", _clip.getCurrentState());
        _clip.advanceTime(0.5f);
        Assert.Equal("doll", _clip.getCurrentState());
        _clip.advanceTime(5);
        Assert.False(_clip.armature!.animation.isComplete);
    }

    [Fact]
    public void WhatHangsOnABoneIsSeenAndMovesWithIt()
    {
        var hand = _clip.getBoneSlot("hand")!;
        var text = hand.addChild(new Quad(10, 10));
        _clip.gotoAndPlay("doll");
        _clip.advanceTime(0.1f);
        Assert.Equal(70, text.getBounds(_clip).x);
        Assert.True(text.sceneNode.ShownInTree);
        Assert.Same(hand, _clip.getBoneSlot("hand"));

        // An animation that leaves the bone out hides it, but not for good.
        _clip.gotoAndPlay("doll_start");
        Assert.False(text.sceneNode.ShownInTree);
        _clip.gotoAndPlay("doll");
        Assert.True(text.sceneNode.ShownInTree);
    }

    [Fact]
    public void WhatIsHungOnABoneAtRestLiesThere()
    {
        _clip.advanceTime(1);
        Assert.Equal(20, _clip.getBoneSlot("hand")!.x);
    }

    [Fact]
    public void ContainersTakeThePlaceOfPicturesOrJoinThem()
    {
        var picture = _clip.armature!.getSlot("hat")!.display;
        var beside = _clip.getAdditionalBoneSlot("hat");
        Assert.NotNull(beside);
        Assert.Same(picture, _clip.armature.getSlot("hat")!.display);
        Assert.Same(beside, _clip.getBoneSlot("hat"));
        Assert.Null(_clip.getBoneSlot("foot"));
    }

    /// <remarks>The number of a level must not be seen through its lock, whenever it is written.</remarks>
    [Fact]
    public void ContainersFadeWithTheFrameThatIsShown()
    {
        read("""
            {"name":"point","bone":[{"name":"text"}],"skin":[{"name":"skin","slot":[{"name":"text","parent":"text","display":[]}]}],
                "animation":[
                    {"name":"locked","fadeInTime":0,"timeline":[{"name":"text","frame":[{"duration":1,"colorTransform":{"aM":0}}]}]},
                    {"name":"open","fadeInTime":0,"timeline":[{"name":"text","frame":[{"duration":1}]}]}]}
            """, "points");
        var point = new RigwellAnimationClip();
        point.initialize(_factory, "point");
        point.gotoAndPlay("locked");
        var text = point.getBoneSlot("text")!;
        Assert.Equal(0, text.alpha);
        point.gotoAndPlay("open");
        Assert.Equal(1, text.alpha);
    }

    [Fact]
    public void ContainersLieAboveMeshes()
    {
        var mesh = new RigwellAnimationClip();
        Quorlin.current!.stage.addChild(mesh);
        mesh.initialize(_factory, "doll", isMesh: true);
        var container = mesh.getBoneSlot("hat")!;
        Assert.True(container.sceneNode.ShownInTree);
        Assert.Same(container, mesh.getBoneSlot("hat"));
    }

    void playAgain()
    {
        _ended.Add("first");
        _clip.gotoAndPlay("doll_start", 1, () => _ended.Add("second"));
    }
}
