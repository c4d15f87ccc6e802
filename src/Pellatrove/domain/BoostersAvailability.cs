using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>Says which level brings which booster.</summary>
public class BoostersAvailability : IParse
{
    protected Dictionary<string, int> _boosters = [];

    public virtual void parse(ValueMap? data) =>
        _boosters = (data ?? []).ToDictionary(static entry => entry.Key, static entry => ValueForm.leadingInteger(entry.Value));

    /// <summary>0 for a booster that the player has from the start.</summary>
    public virtual int getReqLevel(string booster) => _boosters.GetValueOrDefault(booster);

    public virtual string? getBonusFromLevel(int level) => _boosters.FirstOrDefault(entry => entry.Value == level).Key;

    public virtual bool isBoosterAvailabe(string booster, int level) => getReqLevel(booster) < level;
}
