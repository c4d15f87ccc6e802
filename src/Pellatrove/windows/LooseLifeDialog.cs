using pellatrove.game;
using pellatrove.locale;
using pellatrove.sound;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;

namespace pellatrove.windows;

/// <summary>Tells for a moment that a life is lost. The dialog about the lost level follows.</summary>
public class LooseLifeDialog : DialogWindowQuorlin
{
    public const string TRANSLATION_DOMAIN = "looseLifeDialog";

    /// <summary>Seconds.</summary>
    public const float DELAY_CLOSE = 1.5f;

    public LooseLifeDialog() => useLayout("PopupPreLoose.json");

    public override void initialize()
    {
        base.initialize();
        initTouch(true);
        _repository.soundManager.playSound(Sounds.LIFE_LOOSE_JINGLE);
        getTextField("PopupCanvas.tfLifeCount")?.text = "-1";
        getTextField("PopupCanvas.tfDescr")?.text = T.domainText(TRANSLATION_DOMAIN, "description");
        Delayed.call0(DELAY_CLOSE, close);
        addEventListener(Event.TRIGGERED, onCloseClick);
    }

    public override bool onEscapeButtonClicked() => false;

    public override void close()
    {
        if (_closed) return;

        var next = (LooseLifeWindowParams)_params!;
        _dialogManager!.createWindow(next.dialogLevelLose, next.dataLevelLose);
        removeEventListener(Event.TRIGGERED, onCloseClick);
        Delayed.killCallsTo(close);
        base.close();
    }

    public override void dispose()
    {
        Delayed.killCallsTo(close);
        base.dispose();
    }
}
