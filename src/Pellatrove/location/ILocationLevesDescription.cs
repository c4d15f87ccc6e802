namespace pellatrove.location;

/// <summary>Knows the special levels of a location.</summary>
public interface ILocationLevesDescription
{
    bool isBossLevel(int level);
    bool isBossAILevel(int level);
    bool isHardLevel(int level);
}
