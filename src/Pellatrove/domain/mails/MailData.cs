using System.Text.RegularExpressions;
using pellatrove.domain.answers;
using pellatrove.locale;
using pellatrove.misc;

namespace pellatrove.domain.mails;

/// <summary>A letter from a friend: a present, or a request for one.</summary>
public partial class MailData : IParse
{
    public const string TRANSLATION_DOMAIN = "mail";
    public const string TYPE_REQUEST = "Request";
    public const string TYPE_GIFT = "Gift";
    public const string GIFT_LIFE = "Life";
    public const string GIFT_LOCATION = "locationKey";

    protected string? _messageKey;

    public virtual int mailId { get; private set; }

    /// <summary><see cref="TYPE_REQUEST"/> or <see cref="TYPE_GIFT"/>.</summary>
    public virtual string? mailType { get; private set; }
    public virtual int count { get; private set; }

    /// <summary>The friend in the social network, and in the game.</summary>
    public virtual string? friendId { get; private set; }
    public virtual string friendDbId { get; private set; } = "";

    /// <summary>What is given or asked for.</summary>
    public virtual string? giftType { get; private set; }

    /// <summary>In milliseconds of the server's time.</summary>
    public virtual double expired { get; private set; }

    /// <summary>The player has seen the letter.</summary>
    public virtual bool isRed { get; set; }

    public virtual string description => mailType switch
    {
        TYPE_GIFT when _messageKey == "invite_reward" => text("Gift_For_Invite"),
        TYPE_GIFT => text(giftType == GIFT_LIFE ? "Gift_Life" : "Gift_Boost"),
        TYPE_REQUEST => text("Request_" + giftType),
        _ => "",
    };

    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        mailId = data.integer("mailId");
        mailType = data.text("mailType");
        count = data.integer("count");
        friendId = data.text("friendId") is { } id ? reminder().Replace(id, "", 1) : null;
        friendDbId = data.text("friendDbId") ?? "";
        giftType = data.text("giftType");
        expired = data.number("expired");
        _messageKey = data.text("messageKey");
    }

    static string text(string key) => T.domainText(TRANSLATION_DOMAIN, key);

    /// <summary>Marks the friend's letters that were sent again.</summary>
    [GeneratedRegex("-rem[0-9]+")]
    private static partial Regex reminder();
}
