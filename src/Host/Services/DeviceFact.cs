namespace Platform;

/// <summary>What can be asked about the computer.</summary>
public enum DeviceFact
{
    Model,
    Name,
    Type,
    System,
    Processors,
    MemoryMegabytes,
    GraphicsName,
    GraphicsVendor,
    GraphicsVersion,
    GraphicsMemoryMegabytes,
    ProgramVersion,
}
