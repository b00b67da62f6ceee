/*
 * Prints a log entry as local time and message, then its exception, if any, below; level, category
 * and scopes are left out. Program.cs selects it by its class name.
 */
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Logging.Console;

namespace Ludaro.Online.Service;

/// <summary>Log lines that anybody can read: when, and what.</summary>
internal sealed class PlainFormatter() : ConsoleFormatter(nameof(PlainFormatter))
{
    public override void Write<TState>(in LogEntry<TState> entry, IExternalScopeProvider? scopes, TextWriter output)
    {
        output.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {entry.Formatter(entry.State, entry.Exception)}");
        if (entry.Exception != null)
            output.WriteLine(entry.Exception);
    }
}
