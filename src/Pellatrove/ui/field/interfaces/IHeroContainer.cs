using quorlin.display;

namespace pellatrove.ui.field.interfaces;

/// <summary>Holds the character that watches the level.</summary>
public interface IHeroContainer
{
    void show();
    void hide();
    void changeHero(string heroClassName);
    Sprite? quorlinStonesContainer();

    /// <summary>From here posters fly to their panel; none when they don't.</summary>
    Sprite? quorlinPosterContainer();
}
