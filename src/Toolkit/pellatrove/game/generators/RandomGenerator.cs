namespace pellatrove.game.generators;

/// <summary>
/// The seeded random source of one level, for everything that the board can feel. The field and the stones draw from
/// streams of their own; while the move analyser simulates, a third stream serves both and leaves them where they stand.
/// </summary>
public class RandomGenerator
{
    public const string MODE_GAME = "game";
    public const string MODE_HINT = "hint";

    protected MathRandomStone _seedRandom;
    protected MathRandomStone _seedStonesRandom;
    protected MathRandomStone _seedRandomHint;
    protected MathRandomStone _currentSeedRandom;
    protected MathRandomStone _currentStonesRandom;
    protected string _mode = MODE_GAME;

    public virtual string mode => _mode;

    /// <summary>Whoever deals from what it drew before keeps that when the analysis starts, and takes it back when it stops.</summary>
    public event Action? hintModeStarted;

    /// <inheritdoc cref="hintModeStarted"/>
    public event Action? hintModeStopped;

    /// <summary>The next number of the field stream, in [0, 1).</summary>
    public virtual double nextDouble() => _currentSeedRandom.nextDouble();

    /// <summary>The next number of the field stream, from 0 to max - 1; a max of 0 answers 0 and draws nothing.</summary>
    public virtual int nextInt(int max) => _currentSeedRandom.nextInt(max);

    /// <summary>The same draw as <see cref="nextInt"/>.</summary>
    public virtual uint nextUInt(int max) => (uint)_currentSeedRandom.nextInt(max);

    public virtual void initSeed(int seed) => _currentSeedRandom = _seedRandom = new MathRandomStone(seed);

    public virtual void initStonesSeed(int seed) => _currentStonesRandom = _seedStonesRandom = new MathRandomStone(seed);

    /// <summary>As <see cref="nextInt"/>, from the stone stream.</summary>
    public virtual int nextStoneRandom(int max) => _currentStonesRandom.nextInt(max);

    public virtual void startHintMode(int seed)
    {
        if (_mode == MODE_GAME) hintModeStarted?.Invoke();
        _mode = MODE_HINT;
        _currentSeedRandom = _currentStonesRandom = _seedRandomHint = new MathRandomStone(seed);
    }

    public virtual void stopHintMode()
    {
        if (_mode == MODE_HINT) hintModeStopped?.Invoke();
        _mode = MODE_GAME;
        _currentSeedRandom = _seedRandom;
        _currentStonesRandom = _seedStonesRandom;
    }
}
