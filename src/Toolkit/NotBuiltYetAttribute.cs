using System;

/// <summary>Marks a class whose turn comes later: it stands in its place with neutral answers for those who must already call it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface | AttributeTargets.Method | AttributeTargets.Property)]
public sealed class NotBuiltYetAttribute : Attribute;
