using System.Reflection;
using MessagePack;
using VelkCore;

namespace Ludaro.RecordTool;

/// <summary>Every type that the program can save or send, found in its assemblies.</summary>
public static class RecordTypes
{
    private static readonly Lazy<IReadOnlyList<Type>> Found = new(() =>
    [
        .. Directory.GetFiles(AppContext.BaseDirectory, "Ludaro.*.dll")
            .SelectMany(file => Assembly.Load(AssemblyName.GetAssemblyName(file)).GetTypes())
            .Where(type => !type.ContainsGenericParameters && !type.IsByRefLike)
            .Where(type => GeneratedResolver.Instance.GetFormatterDynamic(type) != null)
            .OrderBy(type => type.FullName, StringComparer.Ordinal),
    ]);

    public static IReadOnlyList<Type> All => Found.Value;

    /// <summary>The types of this name. Parts of the namespace may stand before it.</summary>
    public static IReadOnlyList<Type> Find(string name) =>
        [.. All.Where(type => $".{type.FullName!.Replace('+', '.')}".EndsWith($".{name}", StringComparison.Ordinal))];

    /// <summary>The records of a union by their keys; nothing for any other type.</summary>
    public static IReadOnlyDictionary<int, Type>? GetUnion(Type type) =>
        type.GetCustomAttributes<UnionAttribute>().ToArray() is { Length: > 0 } members
            ? members.ToDictionary(member => member.Key, member => member.SubType)
            : (GeneratedResolver.Instance.GetFormatterDynamic(type) as IUnionFormatter)?.Members;

    /// <summary>The members of a record by their keys; nothing for any other type.</summary>
    public static IReadOnlyDictionary<int, (string Name, Type Type)>? GetMembers(Type type)
    {
        if (!type.IsDefined(typeof(MessagePackObjectAttribute)))
            return null;
        var members = new Dictionary<int, (string Name, Type Type)>();
        foreach (var property in type.GetProperties())
        {
            if (property.GetCustomAttribute<KeyAttribute>()?.IntKey is { } key)
                members.Add(key, (property.Name, property.PropertyType));
        }
        return members;
    }

    /// <summary>What a list holds; for a dictionary its pairs.</summary>
    public static Type? GetElement(Type type) => type == typeof(string) || type == typeof(byte[])
        ? null
        : type.GetInterfaces().Append(type).FirstOrDefault(IsSequence)?.GenericTypeArguments[0];

    private static bool IsSequence(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IEnumerable<>);
}
