using System.Globalization;
using System.Text;

namespace Toolkit.Tests.quorlin.particles;

/// <summary>Descriptions of white particles, ten in a second, that leave nothing to chance.</summary>
static class TestParticles
{
    static readonly string[] _values =
    [
        "emitterType", "particleLifespanVariance", "startParticleSizeVariance", "FinishParticleSizeVariance",
        "angle", "angleVariance", "rotationStart", "rotationStartVariance", "rotationEnd", "rotationEndVariance",
        "speed", "speedVariance", "radialAcceleration", "radialAccelVariance", "tangentialAcceleration",
        "tangentialAccelVariance", "maxRadius", "maxRadiusVariance", "minRadius", "minRadiusVariance", "rotatePerSecond",
        "rotatePerSecondVariance",
    ];

    /// <param name="changes">Put first, where they count.</param>
    public static string describe(params (string element, float value)[] changes)
    {
        var xml = new StringBuilder("<particles>");
        foreach (var (element, value) in changes)
            xml.Append(CultureInfo.InvariantCulture, $"<{element} value=\"{value}\"/>");
        foreach (var element in _values)
            xml.Append($"<{element} value=\"0\"/>");
        return xml.Append("""
            <maxParticles value="20"/><particleLifeSpan value="2"/><startParticleSize value="64"/><finishParticleSize value="64"/>
            <sourcePositionVariance x="0" y="0"/><gravity x="0" y="0"/>
            <startColor red="1" green="1" blue="1" alpha="1"/><startColorVariance red="0" green="0" blue="0" alpha="0"/>
            <finishColor red="1" green="1" blue="1" alpha="1"/><finishColorVariance red="0" green="0" blue="0" alpha="0"/>
            <blendFuncSource value="1"/><blendFuncDestination value="771"/></particles>
            """).ToString();
    }
}
