namespace pellatrove.social;

/// <summary>What the player tells friends on the network's wall.</summary>
/// <param name="attachments">The address of a picture.</param>
public record PostingItem(string message, string? attachments);
