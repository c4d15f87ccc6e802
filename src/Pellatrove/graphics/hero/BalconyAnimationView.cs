using quorlin.display;

namespace pellatrove.graphics.hero;

/// <summary>A place for a character, with lights.</summary>
public class BalconyAnimationView : StoryAnimationView
{
    public const string HERO_CONTAINER_NAME = "conteiner";

    public virtual DisplayObjectContainer? getHeroContainer() => getBoneSlot(HERO_CONTAINER_NAME);

    public virtual void toggleLights(bool isOn) => gotoAndPlay(isOn ? "on" : "off", 1);
}
