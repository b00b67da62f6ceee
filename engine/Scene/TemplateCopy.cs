/*
 * Copies a template in two passes that share a map from each original to its copy. CopyObjects
 * first builds all objects and components and fills the map; only then are properties carried
 * over, since a reference may point to something anywhere in the tree. The accessors for each
 * component type are found by reflection once and kept in Properties for later copies.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Ludaro.Engine;

/// <summary>
/// Copies a scene object with all below it. Each component is made anew and takes over the public properties that can be set;
/// a reference to an object or component of the copied tree becomes the one to its copy.
/// </summary>
public static class TemplateCopy
{
    private static readonly ConcurrentDictionary<Type, PropertyCopy[]> Properties = new();

    /// <summary>Makes a copy under the parent, at the template's own local place.</summary>
    public static SceneObject Instantiate(this SceneObject template, SceneObject? parent)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyObjects(template, copies);
        foreach (var (original, made) in copies)
        {
            if (original is Component source)
            {
                foreach (var property in Properties.GetOrAdd(source.GetType(), Find))
                    property.Run(source, made, copies);
            }
        }
        // Comes last, so that under a live parent the components are created and enabled with
        // their properties already set.
        if (parent != null)
            copy.Parent = parent;
        return copy;
    }

    private static SceneObject CopyObjects(SceneObject source, Dictionary<object, object> copies)
    {
        var copy = new SceneObject(source.Name, null, source.Transform is RectTransform) { Layer = source.Layer };
        copies.Add(source, copy);
        copies.Add(source.Transform, copy.Transform);
        copy.Transform.CopyPlace(source.Transform);
        foreach (var component in source.Components)
        {
            // The SceneObject constructor has already made the Transform. Other components need a
            // public constructor without parameters, or CreateInstance throws.
            if (component is not Transform)
                copies.Add(component, copy.Add((Component)Activator.CreateInstance(component.GetType())!));
        }
        foreach (var child in source.Children)
            CopyObjects(child, copies).Parent = copy;
        copy.Active = source.Active;
        return copy;
    }

    /// <summary>
    /// Both accessors must be public, which keeps out Component.Object with its private setter but
    /// lets Enabled through. Transforms yield nothing here, because CopyPlace has dealt with them.
    /// </summary>
    private static PropertyCopy[] Find(Type type) =>
    [
        .. type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property => property.GetMethod?.IsPublic == true && property.SetMethod?.IsPublic == true)
            .Where(property => property.GetIndexParameters().Length == 0 && !typeof(Transform).IsAssignableFrom(type))
            .Where(property => property.GetCustomAttribute<NotCopiedAttribute>() == null)
            .Select(property => (PropertyCopy)Activator.CreateInstance(
                typeof(PropertyCopy<,>).MakeGenericType(type, property.PropertyType), property)!),
    ];

    private abstract class PropertyCopy
    {
        public abstract void Run(object source, object target, Dictionary<object, object> copies);
    }

    private sealed class PropertyCopy<TOwner, TValue>(PropertyInfo property) : PropertyCopy
        where TOwner : class
    {
        /// <summary>
        /// Delegates that take the owner as their first argument spare each copy the slower
        /// reflection calls.
        /// </summary>
        private readonly Func<TOwner, TValue> get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        private readonly Action<TOwner, TValue> set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

        public override void Run(object source, object target, Dictionary<object, object> copies)
        {
            var value = get((TOwner)source);
            // A reference to something outside the template isn't in the map and stays as it is,
            // so the copy points to the same object.
            if (value is SceneObject or Component)
            {
                if (copies.TryGetValue(value, out var copy))
                    value = (TValue)copy;
            }
            else if (value is Array items && items.GetType().GetElementType() is { IsValueType: false })
            {
                // The clone keeps the template's own array unchanged. With A inside the template
                // and B outside, [A, B] becomes [copy of A, B]. Arrays of value types, lists and
                // other objects skip this branch and reach the setter as the same instance.
                var copied = (Array)items.Clone();
                for (var i = 0; i < copied.Length; i++)
                {
                    if (copied.GetValue(i) is { } item && copies.TryGetValue(item, out var copy))
                        copied.SetValue(copy, i);
                }
                value = (TValue)(object)copied;
            }
            set((TOwner)target, value);
        }
    }
}

/// <summary>A public property that copies of a template don't take over.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NotCopiedAttribute : Attribute;
