namespace ContentBuild.Sound;

/// <summary>The room around the instruments: diffusers, then eight echoes that feed each other.</summary>
sealed class Reverb
{
    readonly Delay[] _diffusers = Delay.Each(211, 337, 491, 683);
    readonly Delay[] _echoes = Delay.Each(1277, 1429, 1583, 1733, 1913, 2089, 2267, 2447);
    readonly double[] _z = new double[8];

    public (double Left, double Right) Next(double v)
    {
        foreach (var diffuser in _diffusers)
        {
            var old = diffuser.Oldest;
            var stored = v - 0.6 * old;
            diffuser.Push(stored);
            v = old + 0.6 * stored;
        }
        var z = _z;
        var sum = 0.0;
        for (var i = 0; i < z.Length; i++)
        {
            z[i] += 0.6 * (_echoes[i].Oldest - z[i]);
            sum += z[i];
        }
        sum *= 0.25;
        for (var i = 0; i < z.Length; i++)
            _echoes[i].Push(v + 0.8 * (z[i] - sum));
        return (0.5 * (z[0] + z[2] + z[4] + z[6]), 0.5 * (z[1] + z[3] + z[5] + z[7]));
    }

    sealed class Delay(int length)
    {
        readonly double[] _samples = new double[length];
        int _at;

        public double Oldest => _samples[_at];

        public static Delay[] Each(params ReadOnlySpan<int> lengths) => lengths.ToArray().Select(static n => new Delay(n)).ToArray();

        public void Push(double sample)
        {
            _samples[_at] = sample;
            _at = _at + 1 == _samples.Length ? 0 : _at + 1;
        }
    }
}
