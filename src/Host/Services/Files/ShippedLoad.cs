using System.Threading.Tasks;

namespace Platform;

/// <summary>A shipped file on its way; ask each frame whether it has come.</summary>
public sealed class ShippedLoad
{
    readonly Task<object?> _work;

    internal ShippedLoad(Task<object?> work) => _work = work;

    public bool Done => _work.IsCompleted;

    /// <summary>A <see cref="Picture"/>, an <see cref="IClip"/>, or the bytes of any other file; null when there is none.</summary>
    public object? Asset => _work.IsCompletedSuccessfully ? _work.Result : null;
}
