using vantex.geom;

namespace rigwell.objects;

/// <summary>An easing drawn as a curve from (0, 0) to (1, 1), bent by two control points.</summary>
public class CurveData
{
    public const int SamplingTimes = 20;
    public const float SamplingStep = 0.05f;

    protected bool _dataChanged;
    protected List<Point> _pointList = [];

    /// <summary>The curve between its ends, from left to right.</summary>
    public readonly Point[] sampling = [.. Enumerable.Range(1, SamplingTimes - 1).Select(_ => new Point(0, 0))];

    public virtual List<Point> pointList
    {
        get => _pointList;
        set
        {
            _pointList = value;
            _dataChanged = true;
        }
    }

    public virtual Point point1 => _pointList[0];
    public virtual Point point2 => _pointList[1];

    /// <summary>False for a straight line.</summary>
    public virtual bool isCurve => point1 is not { x: 0, y: 0 } || point2 is not { x: 1, y: 1 };

    /// <summary>How far a movement has got at a share of its time.</summary>
    public virtual float getValueByProgress(float progress)
    {
        if (_dataChanged)
            refreshSampling();

        var (lastX, lastY) = (0f, 0f);
        foreach (var sample in sampling)
        {
            if (sample.x >= progress)
                return between(lastX, lastY, sample.x, sample.y, progress);
            (lastX, lastY) = (sample.x, sample.y);
        }
        return between(lastX, lastY, 1, 1, progress);
    }

    public virtual void refreshSampling()
    {
        for (var i = 1; i < SamplingTimes; i++)
            bezierCurve(i * SamplingStep, sampling[i - 1]);
        _dataChanged = false;
    }

    public virtual void bezierCurve(float t, Point @out)
    {
        var u = 1 - t;
        var (weight1, weight2, weightEnd) = (3 * u * u * t, 3 * u * t * t, t * t * t);
        @out.x = weightEnd + weight1 * point1.x + weight2 * point2.x;
        @out.y = weightEnd + weight1 * point1.y + weight2 * point2.y;
    }

    static float between(float x1, float y1, float x2, float y2, float x) => y1 + (y2 - y1) * (x - x1) / (x2 - x1);
}
