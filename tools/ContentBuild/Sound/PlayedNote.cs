namespace ContentBuild.Sound;

/// <summary>A note with its final time and strength.</summary>
/// <param name="Start">Sample number.</param>
readonly record struct PlayedNote(long Start, int Pitch, double Force, double Seconds, double Gain);
