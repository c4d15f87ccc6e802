using System.Collections.Generic;

namespace pellatrove.domain.speak;

/// <summary>The scenes of speech at all locations.</summary>
[NotBuiltYet]
public class SpeakConfig
{
    public List<SpeakData> listData = [];
}
