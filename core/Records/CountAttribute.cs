namespace VelkCore;

/// <summary>Marks a number of a saved record that only grows: what two copies of the program have counted adds up.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class CountAttribute : Attribute;
