using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The player's currency, and what a US dollar is worth in it.</summary>
public class ExchangeRate : IParse
{
    public const int CENTS = 100;
    public const string DEFAULT_CURRENCY = "USD";

    /// <summary>Prices in euros are set like those in dollars.</summary>
    const string EURO = "EUR";

    public ExchangeRate(ValueMap? map = null) => parse(map);

    /// <summary>What a dollar costs in the player's currency.</summary>
    public virtual float usdExchange { get; private set; }

    /// <summary>By this, prices in US cents are multiplied.</summary>
    public virtual float usdExchangeInverse { get; private set; }

    public virtual string? currency { get; private set; }

    /// <summary>So many of the smallest coins make one unit of the currency.</summary>
    public virtual int delimiter { get; private set; }

    /// <summary>Without data the player pays in dollars.</summary>
    public virtual void parse(ValueMap? map)
    {
        if (map == null)
        {
            (delimiter, usdExchange, usdExchangeInverse, currency) = (CENTS, 1, 1, DEFAULT_CURRENCY);
            return;
        }
        delimiter = Math.Max(1, map.integer("currency_offset"));
        usdExchange = (float)map.number("usd_exchange");
        usdExchangeInverse = (float)map.number("usd_exchange_inverse");
        currency = map.text("user_currency");
    }

    /// <param name="priceUsd">In US cents.</param>
    public virtual float convertPrice(float priceUsd) =>
        round(currency is DEFAULT_CURRENCY or EURO ? priceUsd : priceUsd * usdExchangeInverse);

    public virtual void setCurrency(string code) => currency = code;

    /// <summary>Halves go up.</summary>
    internal static float round(float value) => MathF.Floor(value + 0.5f);
}
