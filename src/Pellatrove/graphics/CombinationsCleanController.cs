using System;

namespace pellatrove.graphics;

/// <summary>Keeps a cascade going until the board rests.</summary>
[NotBuiltYet]
public class CombinationsCleanController
{
    public virtual void start() => throw new NotImplementedException();

    public virtual void stop() => throw new NotImplementedException();
}
