using dorrel.console;
using Platform;
using quorlin;
using quorlin.display;
using quorlin.textures;
using rigwell.fast;

namespace rigwell.factories;

/// <summary>Plays one animation of one skeleton, 500 times as fast as it is, to see what it costs.</summary>
/// <remarks>For a scene of its own. Its fields are to be set before the first frame.</remarks>
public class RigwellAnimationTester : Script
{
    const int UPDATES = 500;
    const int ROUNDS = 99999;

    /// <summary>A skeleton file and its atlas file, as they lie in a library.</summary>
    public byte[] skeleton;

    /// <inheritdoc cref="skeleton"/>
    public byte[] atlas;

    public Picture texture;

    /// <summary>Holds the alpha, if the texture has none.</summary>
    public Picture? textureA;

    public string armatureName;
    public string animationName;

    FastArmature? _armature;

    public override void Begun()
    {
        Cc.visible = false;
        var quorlin = new Quorlin(new Sprite());
        var factory = new ExtQuorlinFactory();
        factory.gfxParseFiles(skeleton, atlas,
            QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(texture, textureA)));
        _armature = factory.buildPartialFastArmature(armatureName, true, [animationName], false);
        if (_armature == null)
            return;
        _armature.animation.gotoAndPlay(animationName, playTimes: ROUNDS);
        quorlin.stage.addChild((Sprite)_armature.display);
    }

    public override void EachFrame()
    {
        for (var i = 0; i < UPDATES; i++)
            _armature?.advanceTime(Clock.Step);
    }
}
