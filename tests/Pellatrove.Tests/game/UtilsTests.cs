/*
 * Checks the helpers in Utils that write prices, round to a step and work out the discount of a
 * bundle; SoldItem supplies just the count and the price that they need.
 */
using pellatrove.domain.billingItem;
using pellatrove.game;
using Xunit;

namespace Pellatrove.Tests.game;

public class UtilsTests
{
    [Theory]
    [InlineData(5, "5.00")]
    [InlineData(9.9, "9.90")]
    [InlineData(4.99, "4.99")]
    [InlineData(0.05, "0.05")]
    [InlineData(float.NaN, "0.00")]
    public void Prices_show_their_cents(float price, string expected) => Assert.Equal(expected, Utils.roundPrice(price));

    /// <summary>
    /// With a step of 5, 7.5 lies halfway between 5 and 10 and goes to 10, and -7.5 goes to -10.
    /// </summary>
    [Theory]
    [InlineData(7, 5)]
    [InlineData(7.5, 10)]
    [InlineData(10, 10)]
    [InlineData(-7, -5)]
    [InlineData(-7.5, -10)]
    public void Halves_round_away_from_zero(float value, int expected) => Assert.Equal(expected, Utils.roundTo(value, 5));

    /// <summary>
    /// Ten single pieces at 0.99 cost 9.90, so 1.99 saves about 80 percent. A dearer piece and a
    /// count of zero both give 0.
    /// </summary>
    [Theory]
    [InlineData(10, 1.99, 80)]
    [InlineData(1, 1.2, 0)]
    [InlineData(0, 1, 0)]
    public void A_discount_compares_single_pieces(int count, float price, int expected) =>
        Assert.Equal(expected, Utils.getDiscount(item(count, price), item(1, 0.99f)));

    static BillingItem item(int count, float price) => new SoldItem(count, price);

    class SoldItem(int pieces, float cost) : BillingItem
    {
        public override int count => pieces;
        public override float localizedPrice => cost;
    }
}
