using injection;
using pellatrove.assets;
using pellatrove.configurations;
using pellatrove.dataSourcesObjs;
using pellatrove.game.requirements;
using pellatrove.loader.resourceDecoders;
using pellatrove.misc;
using pellatrove.quorlin;
using static pellatrove.location.LevelFileException;

namespace pellatrove.location;

/// <summary>The levels of all locations whose archives have been loaded.</summary>
/// <remarks>A level file begins with a digest of its text, by which the game knows the levels that are its own.</remarks>
public class LevelsManager : ResourceDecoderBase
{
    public const string REQUIREMENTS_START_TAG = "<requirements id=\"req\">";
    public const string REQUIREMENTS_END_TAG = "</requirements>";
    public const string START_BOOSTERS_START_TAG = "<startBoosters>";
    public const string START_BOOSTERS_END_TAG = "</startBoosters>";
    public const string DESCRIPTION_FILE_NAME = "location_details.json";

    const int HEADER_LENGTH = 32;

    [Injected] public IGameConstants constants;

    protected Dictionary<IAssetWrapper, ILocationLevesDescription> _levelsDescriptors = [];
    protected int _levelDataCacheKey = int.MinValue;
    protected string _levelDataCache = "";
    protected DataSources? _levelDataSourcesCache;

    /// <summary>Takes up the archive of a location.</summary>
    public override void decode(object? item, string libId) =>
        AssetManager.addAssets(libId, naming(libId, () => getAssetWrapper(item, libId)));

    public virtual bool hasLevelsForLocation(string libId) => AssetManager.getAssetByName(libId) != null;

    public virtual string getLibForLocation(int locationId) => $"locations_zip/location_{locationId}.zip";

    /// <summary>None when the archive of the level's location has not been loaded.</summary>
    public virtual IAssetWrapper? selectLibForLevel(int level) => AssetManager.getAssetByName(archiveOf(level));

    public virtual ILocationLevesDescription getDescriptorForLevel(int level)
    {
        var lib = selectLibForLevel(level)!;
        if (!_levelsDescriptors.TryGetValue(lib, out var descriptor))
            _levelsDescriptors[lib] = descriptor = lib.hasFile(DESCRIPTION_FILE_NAME)
                ? naming($"{archiveOf(level)}/{DESCRIPTION_FILE_NAME}", () => new LocationLevesJsonDescription(lib, this))
                : new LocationLevesXmlDescription(lib, this);
        return descriptor;
    }

    /// <summary>The file for the player's group, or else the one for everybody.</summary>
    public virtual string getLevelFilenName(int level)
    {
        var own = fileName(level, ApplicationConfig.getInstance().testAB);
        return selectLibForLevel(level)!.hasFile(own) ? own : fileName(level, 0);
    }

    /// <summary>The text of a level.</summary>
    /// <param name="chechHash">Reads the file anew, and refuses it when its text is not what its digest says.</param>
    public virtual string getLevelData(int level, bool chechHash)
    {
        if (!chechHash && level == _levelDataCacheKey) return _levelDataCache;

        var text = naming(pathOf(level), () => read(level, chechHash));
        _levelDataCacheKey = level;
        _levelDataCache = text;
        _levelDataSourcesCache = null;
        return text;
    }

    public virtual DataSources getLevelDataSources(int level)
    {
        var text = getLevelData(level, false);
        return _levelDataSourcesCache ??= naming(pathOf(level), () =>
        {
            var sources = new DataSources();
            sources.parseData(text);
            return sources;
        });
    }

    /// <summary>The goals of a level. Of XML only they are read, because the map asks for many levels.</summary>
    public virtual List<LevelRequirement> getLevelRequirements(int level)
    {
        var text = getLevelData(level, false);
        if (!text.StartsWith('<')) return getLevelDataSources(level).requirements;
        return between(text, REQUIREMENTS_START_TAG, REQUIREMENTS_END_TAG) is { } goals
            ? naming(pathOf(level), () => DataSourcesXMLParser.parseRequirements(
                XMLManager.XMLStringToObject(REQUIREMENTS_START_TAG + goals + REQUIREMENTS_END_TAG)))
            : [];
    }

    /// <summary>The boosters that a level offers: its own, or the game's usual ones if there are any.</summary>
    public virtual StartBoosterDataSource? getLevelStartBoosters(int level)
    {
        var text = getLevelData(level, false);
        if (!text.StartsWith('<')) return getLevelDataSources(level).boosters ?? constants.startBoosters;
        return between(text, START_BOOSTERS_START_TAG, START_BOOSTERS_END_TAG) is { } boosters
            ? naming(pathOf(level), () => new StartBoosterDataSource(JsonExtension.jsonToDictionary(boosters)))
            : constants.startBoosters;
    }

    public virtual bool getIsHardLevel(int level) => getDescriptorForLevel(level).isHardLevel(level);

    public virtual bool isBossLevel(int level) => getDescriptorForLevel(level).isBossLevel(level);

    public virtual bool isBossAILevel(int level) => getDescriptorForLevel(level).isBossAILevel(level);

    public virtual bool hasLevel(int level) => selectLibForLevel(level)?.hasFile(getLevelFilenName(level)) == true;

    static string fileName(int level, int group) => $"level_{level}_ab{group}.xml";

    string archiveOf(int level) => getLibForLocation(LocationManager.getLocationFromLevel(level)!.location);

    string pathOf(int level) => $"{archiveOf(level)}/{getLevelFilenName(level)}";

    string read(int level, bool checksDigest)
    {
        var content = selectLibForLevel(level)!.getText(getLevelFilenName(level)) ?? "";
        if (content.Length < HEADER_LENGTH || checksDigest && content[..HEADER_LENGTH] != digest(level, content[HEADER_LENGTH..]))
            throw new FormatException("Level hash mistmatch!");
        return content[HEADER_LENGTH..];
    }

    static string digest(int level, string text) => Md5Extension.encode(level + text + IntegrityKey.value);

    /// <summary>What stands between two tags; none when one of them is missing.</summary>
    static string? between(string text, string startTag, string endTag)
    {
        var start = text.IndexOf(startTag, StringComparison.Ordinal);
        if (start < 0) return null;
        start += startTag.Length;
        var end = text.IndexOf(endTag, start, StringComparison.Ordinal);
        return end < 0 ? null : text[start..end];
    }
}
