using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>A record that the server's answers or the game's configuration fill.</summary>
public interface IParse
{
    void parse(ValueMap data);
}
