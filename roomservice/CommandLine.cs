/*
 * Builds the ServiceSettings from arguments and LUDARO_ variables, and writes the help text from
 * the same list of properties. Read first checks each name through Find, so that a misspelt option
 * stops the start instead of being ignored. Then it layers both sources in one configuration and
 * binds that to the settings.
 */
using System.Collections;
using System.ComponentModel;
using System.Reflection;
using System.Text;
using Microsoft.Extensions.Configuration;

namespace Ludaro.Online.Service;

/// <summary>Reads the settings as somebody has written them: on the command line, or in the environment.</summary>
internal static class CommandLine
{
    private const string Prefix = "LUDARO_";

    /// <summary>
    /// A setting without a Description is missing from the help and refused as an option, on the
    /// command line as in the environment.
    /// </summary>
    private static readonly PropertyInfo[] Options =
        [.. typeof(ServiceSettings).GetProperties().Where(property => property.IsDefined(typeof(DescriptionAttribute)))];

    public static string Help
    {
        get
        {
            var usual = new ServiceSettings();
            var text = new StringBuilder("""
                Ludaro.RoomService [--OPTION VALUE]...

                The service through which tables at different computers meet. Without options it is for this machine.
                Each option can also stand in the environment: LUDARO_PORT is --Port. Secrets belong there, as other users of a machine can
                read its command lines. multiplay/README.md shows how the service is set up.


                """);
            foreach (var option in Options)
            {
                // A default appears only if it is a string or a number: null, switches and
                // dictionaries show none.
                var value = option.GetValue(usual) is string or ushort or int ? $" ({option.GetValue(usual)})" : "";
                text.AppendLine($"  --{option.Name,-20} {option.GetCustomAttribute<DescriptionAttribute>()!.Description}{value}");
            }
            return text.ToString().TrimEnd();
        }
    }

    /// <exception cref="FormatException">It can't be meant so.</exception>
    public static ServiceSettings Read(string[] args)
    {
        var given = new Dictionary<string, string?>();
        for (var i = 0; i < args.Length; i++)
        {
            // At most two parts, so a value may itself contain "=": --Name=a=b gives "a=b".
            string[] parts = args[i].Split('=', 2);
            if (!parts[0].StartsWith("--") || Find(parts[0][2..]) is not { } option)
                throw new FormatException($"{parts[0]} is no option. --help tells which there are.");
            var value = parts.ElementAtOrDefault(1);
            // A switch without "=" means true and leaves the next argument alone; other options
            // consume it through ++i. Hence "--Port 7000" takes two arguments, and a switch is
            // turned off only as --Name=false.
            if (value == null)
                value = option.PropertyType == typeof(bool) ? bool.TrueString : args.ElementAtOrDefault(++i);
            // Catches a forgotten value: in "--Port --Name x" the second option would otherwise
            // become the port.
            if (value == null || value.StartsWith("--"))
                throw new FormatException($"{parts[0]} needs a value.");
            given[parts[0][2..]] = value;
        }
        if (UnknownVariables.FirstOrDefault() is { } variable)
            throw new FormatException($"{variable} is no option. --help tells which there are.");
        // The later source wins, so the command line overrides the environment.
        var all = new ConfigurationBuilder().AddEnvironmentVariables(Prefix).AddInMemoryCollection(given).Build();
        // The binder understands only "True" and "False" for a bool, so 0 and 1 are translated
        // before binding.
        foreach (var option in Options.Where(option => option.PropertyType == typeof(bool) && all[option.Name] is "0" or "1"))
            all[option.Name] = $"{all[option.Name] == "1"}";
        return all.Get<ServiceSettings>() ?? new();
    }

    /// <summary>Variables that look like options and are none.</summary>
    private static IEnumerable<string> UnknownVariables => Environment.GetEnvironmentVariables().Cast<DictionaryEntry>()
        .Select(entry => (string)entry.Key)
        .Where(name => name.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase) && Find(name[Prefix.Length..].Replace("__", ":")) == null);

    /// <summary>
    /// Ignores case. A dictionary option needs exactly one key after a colon, as in Name:key, and
    /// any other option none; in a variable "__" stands for the colon.
    /// </summary>
    private static PropertyInfo? Find(string name)
    {
        string[] parts = name.Split(':');
        return Options.FirstOrDefault(option => option.Name.Equals(parts[0], StringComparison.OrdinalIgnoreCase)
            && parts.Length == (option.PropertyType == typeof(Dictionary<string, string>) ? 2 : 1));
    }
}
