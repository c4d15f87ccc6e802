using System.Globalization;
using pellatrove.domain;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>A price in coins, red while the player has too few.</summary>
static class CoinPrice
{
    const uint CREAM = 0xFFFBEA, RED = 0xFF7A66;

    public static void show(TextField field, float price)
    {
        field.text = price.ToString(CultureInfo.InvariantCulture);
        field.color = price > Repository.getInstance().user.currency.coins ? RED : CREAM;
    }
}
