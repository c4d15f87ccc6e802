namespace ContentBuild.Sound;

/// <summary>Random numbers from -1 to 1, the same ones for every piece.</summary>
sealed class Noise
{
    uint _state = 1;

    public double Next()
    {
        _state = _state * 1664525 + 1013904223;
        return _state / 2147483648.0 - 1;
    }
}
