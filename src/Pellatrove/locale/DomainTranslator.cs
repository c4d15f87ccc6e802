namespace pellatrove.locale;

/// <summary>The texts of one part of the game.</summary>
public class DomainTranslator(string domain)
{
    public virtual string text(string id) => T.domainText(domain, id);
}
