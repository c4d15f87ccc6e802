using pellatrove.domain.speak;
using quenby.state;
using quorlin.events;

namespace quenby.ui.granny;

/// <summary>The longer scene after the tenth level: in its three parts Grandma also has a candy and a book.</summary>
public class GrannyStageTenLevelContainer(QuenbyGrannyState stage, SpeakData speakData, GrannyStageUIBase ui)
    : GrannyStageContainer(stage, speakData, ui)
{
    public const string GRANNY_ARMATURE_10 = "GrannyRoomTransitionLvl10";
    public const string CANDY = "candy";
    public const string BOOK = "book";

    public override string getGrannyArmature() => GRANNY_ARMATURE_10;

    /// <summary>Her hands are full.</summary>
    public override void initGrannyRewards() { }

    public override void play()
    {
        _subType = 1;
        base.play();
    }

    public override void speakCompleteHandler(Event? @event)
    {
        _progress += 0.1f;
        switch (_subType)
        {
            case 1: playCandy(); break;
            case 2: playBook(); break;
            case 3: playExit(); break;
        }
    }

    public virtual void playCandy()
    {
        _subType = 2;
        playOnce(CANDY, playSpeak);
    }

    public virtual void playBook()
    {
        _subType = 3;
        playOnce(BOOK, playSpeak);
    }
}
