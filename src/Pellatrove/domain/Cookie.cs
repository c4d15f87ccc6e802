using Platform;

namespace pellatrove.domain;

/// <summary>Settings on the device whose names all begin alike, so that their owners don't meet.</summary>
public class Cookie(string pId)
{
    protected string _pID = pId;

    /// <summary>0 when there is none, and the empty text.</summary>
    public virtual int getInt(string pName) => Host.Settings.GetInt(_pID + pName);

    public virtual float getFloat(string pName) => Host.Settings.GetFloat(_pID + pName);
    public virtual string getString(string pName) => Host.Settings.GetText(_pID + pName);
    public virtual void setInt(string pName, int pValue) => Host.Settings.SetInt(_pID + pName, pValue);
    public virtual void setFloat(string pName, float pValue) => Host.Settings.SetFloat(_pID + pName, pValue);
    public virtual void setString(string pName, string pValue) => Host.Settings.SetText(_pID + pName, pValue);
    public virtual bool has(string pName) => Host.Settings.Has(_pID + pName);

    /// <summary>Saves what has changed.</summary>
    public virtual void flush() => Host.Settings.Flush();

    /// <summary>Deletes everybody's settings.</summary>
    public virtual void deleteAll() => Host.Settings.DeleteAll();
}
