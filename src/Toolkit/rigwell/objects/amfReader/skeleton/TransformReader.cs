/*
 * Writes into a transform and pivot that the caller already owns, where the record readers create
 * their result. Members that the file leaves out keep the values they had.
 */
using vantex.geom;
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads transforms, and the pivots that are written among their members.</summary>
public class TransformReader(AmfReader reader) : BaseAmfReader(reader)
{
    /// <summary>
    /// Valid for the current readInto only; the next call replaces both targets.
    /// </summary>
    DBTransform _targetTransform;
    Point? _targetPivot;

    /// <param name="pivot">None when it isn't wanted.</param>
    public void readInto(DBTransform transform, Point? pivot = null)
    {
        (_targetTransform, _targetPivot) = (transform, pivot);
        _reader.read(this);
    }

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_X: _targetTransform.x = _reader.readNumber(); break;
            case A_Y: _targetTransform.y = _reader.readNumber(); break;
            // Files give degrees, but TransformUtil calculates in radians.
            case A_SKEW_X: _targetTransform.skewX = _reader.readNumber() * ANGLE_TO_RADIAN; break;
            case A_SKEW_Y: _targetTransform.skewY = _reader.readNumber() * ANGLE_TO_RADIAN; break;
            case A_SCALE_X: _targetTransform.scaleX = _reader.readNumber(); break;
            case A_SCALE_Y: _targetTransform.scaleY = _reader.readNumber(); break;
            // Without a pivot to fill, the guard fails and the key goes to the base class.
            case A_PIVOT_X when _targetPivot != null: _targetPivot.x = _reader.readNumber(); break;
            case A_PIVOT_Y when _targetPivot != null: _targetPivot.y = _reader.readNumber(); break;
            default: base.onKeyFound(key); break;
        }
    }
}
