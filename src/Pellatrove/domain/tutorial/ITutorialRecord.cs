using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>A part of the script of lessons.</summary>
public interface ITutorialRecord
{
    void parse(ValueMap map);
}
