using pellatrove.game;

namespace pellatrove.dataSourcesObjs;

/// <summary>One rule by which stones come to the board.</summary>
public class ParsedStoneDataSource
{
    public StoneType? type;

    /// <summary>What the level calls the kind, if there is none of that name; the type is the empty one then.</summary>
    public string? unknownType;

    public StoneEffect? effect;

    /// <summary>The weight of the rule among the others.</summary>
    public double percent = 1;

    public int period;
    public int minimum;
    public int onField;
    public int count;
    public int level = 1;
    public int startFall = 1;
    public bool isPeriod;
    public bool isCollectPeriod;
    public bool isGlobalPeriod;
    public bool bonusStateOnly;
    public bool displayArt;
    public bool onStart;

    /// <summary>The least and the most hold for the whole board, not for what the camera shows.</summary>
    public bool minMaxAllField;

    /// <summary>The colours of a stone of any colour, as text.</summary>
    public string rndColors = "";

    public List<ParsedMinMaxOnCameraDataSource>? minMaxOnCameras;
}
