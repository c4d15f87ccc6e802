using pellatrove.domain.tutorial;
using pellatrove.tutorial;
using pellatrove.ui.constructor;
using quorlin.display;

namespace pellatrove.ui.field.interfaces;

/// <summary>The button that ends a lesson.</summary>
public interface ITutorialSkipBtn
{
    DisplayObjectContainer? getBtnParent();

    /// <param name="callback">Called once, by a click.</param>
    void showSkip(Action callback);

    void hide();
    void setUI(UIOrientation ui);
    void setParent(DisplayObjectContainer skipParent);
    void setSkipSettings(SkipSettingsData? settings);

    /// <summary>The button lies beside this message.</summary>
    void setDialog(TutorialMessage dialog);

    void updateScale();
}
