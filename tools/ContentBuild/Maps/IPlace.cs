using ContentBuild.Packs;

namespace ContentBuild.Maps;

/// <summary>A picture with the layout of what lies on it. A pack may hold one besides its clips.</summary>
interface IPlace
{
    IEnumerable<string> Sources { get; }

    /// <summary>What decides about it besides the sources.</summary>
    string Recipe { get; }

    IEnumerable<Output> Make();
}
