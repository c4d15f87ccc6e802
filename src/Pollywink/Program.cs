using System;

namespace pollywink;

/// <summary>The program that starts the game.</summary>
static class Program
{
    static int Main(string[] args)
    {
        Console.WriteLine("Pollywink");
        return 0;
    }
}
