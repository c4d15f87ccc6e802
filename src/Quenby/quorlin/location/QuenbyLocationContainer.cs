using pellatrove.quorlin.location;

namespace quenby.quorlin.location;

/// <summary>Lets the player scroll over a map. Its pictures go on above and below what counts as the map.</summary>
public class QuenbyLocationContainer : LocationContainer
{
    // In pixels of the map.
    public const int TOP_EXTRA_HEIGHT = 81;
    public const int TOP_TRIM_SIZE = 25;
    public const int BOTTOM_EXTRA_HEIGHT = 112;

    public override void resize()
    {
        if (_location == null || _location.location.location.isBonus)
        {
            base.resize();
            return;
        }
        var (width, height) = (_location.getWidth(), _location.getHeight());
        if (_repository.isPortrait)
        {
            _location.y = -TOP_TRIM_SIZE;
            height += TOP_EXTRA_HEIGHT - TOP_TRIM_SIZE + BOTTOM_EXTRA_HEIGHT;
        }
        else
        {
            _location.y = -TOP_EXTRA_HEIGHT;
            height += BOTTOM_EXTRA_HEIGHT * 0.5f;
        }
        var scale = Math.Max(_repository.stageWidth / width, _repository.stageHeight / height);
        (scaleX, scaleY) = (scale, scale);
        _scrollController.viewportSetTo(0, 0, _repository.stageWidth / scale, _repository.stageHeight / scale);
        _scrollController.updateContentSize(width * _zoom, height * _zoom);
    }
}
