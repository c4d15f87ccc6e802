using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>A record that the server's answers or the game's configuration fill.</summary>
public interface IParse
{
    /// <param name="data">None changes nothing, except where the record says otherwise.</param>
    void parse(ValueMap? data);
}
