using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.misc;

namespace pellatrove.domain.mails;

/// <summary>What lies in the letter box of a location.</summary>
public class MailBoxInfo
{
    /// <param name="jsonString">The box itself, or one for each group of players.</param>
    public MailBoxInfo(string? jsonString)
    {
        if (JsonExtension.jsonToDictionary(jsonString) is not { } data) return;
        if (!data.ContainsKey("needStars"))
        {
            var group = TextForm.of(ApplicationConfig.getInstance().testAB);
            if ((data.part(group) ?? data.part("0")) is not { } ofGroup)
            {
                Cc.warn($"MailBoxInfo current ab-group {group} and '0' is not specified for this location!");
                return;
            }
            data = ofGroup;
        }
        needStars = data.integer("needStars");
        translationId = data.text("translationId");
        rewards = BillingItemHelper.parseRewardsFromDynamicArray(data.items("rewards"));
    }

    public virtual List<Reward>? rewards { get; }

    /// <summary>The stars that open it.</summary>
    public virtual int needStars { get; }
    public virtual string? translationId { get; }
    public virtual bool hasRewards => rewards is { Count: > 0 };
}
