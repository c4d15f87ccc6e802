namespace pellatrove.domain.mails;

/// <summary>What lies in the letter box of a location.</summary>
[NotBuiltYet]
public class MailBoxInfo;
