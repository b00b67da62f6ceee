/*
 * Checks a login in two steps: application id and token first, then the program's version. The
 * program gets only a short phrase back, while the journal gets a reason that helps whoever runs
 * the service. ExplainToken finds that reason by creating tokens for other times and comparing
 * them.
 */
using System.Net;

namespace Ludaro.Online.Service;

/// <summary>Decides who may log in, and tells who runs the service why somebody may not.</summary>
internal sealed class Doorkeeper(ServiceSettings settings, RequiredVersions versions, Journal journal)
{
    /// <summary>Periods of the token, a day: clocks that are wrong are mostly less so.</summary>
    private const int PeriodsTried = 144;

    /// <returns>The words for the program; none for who may come in.</returns>
    public string? FindRefusal(Login login, EndPoint? who)
    {
        if (!IsOurs(login))
        {
            // Passed as a function, so the search through up to 288 tokens runs only if the
            // journal calls it. OnlineTrouble compares the phrase below word for word.
            journal.Refuse(who, () => ExplainToken(login));
            return "Authentication failed";
        }
        // Proof can't be null here: IsOurs has already read a token from it.
        if (versions.Allows(login.Proof.GetValueOrDefault("platform"), login.Proof.GetValueOrDefault("version")))
            return null;
        journal.Refuse(who, () => "its version of the program is older than --Require allows");
        return "Require update";
    }

    private bool IsOurs(Login login) => login.Application == settings.ApplicationId && ReadToken(login) is { } token
        && AccessToken.IsValid(settings.KeyBytes, token, DateTimeOffset.UtcNow);

    private string ExplainToken(Login login)
    {
        if (login.Application != settings.ApplicationId)
            return "its online.json has another applicationId than this service";
        var (token, now) = (ReadToken(login) ?? [], AccessToken.PeriodOf(DateTimeOffset.UtcNow));
        // Goes outwards from now, so the smallest error is found first. A token of period now - 3
        // matches at distance 3 and is reported as 30 minutes behind.
        for (var distance = 1; distance <= PeriodsTried; distance++)
        {
            if (AccessToken.Create(settings.KeyBytes, now - distance).AsSpan().SequenceEqual(token))
                return $"its clock is {distance * 10} minutes behind that of this machine";
            if (AccessToken.Create(settings.KeyBytes, now + distance).AsSpan().SequenceEqual(token))
                return $"its clock is {distance * 10} minutes ahead of that of this machine";
        }
        return "its online.json has another key than this service, or its clock is very wrong";
    }

    private static byte[]? ReadToken(Login login)
    {
        var token = new byte[64];
        // Null if the token is missing, isn't Base64 or decodes to more than 64 bytes; IsOurs then
        // refuses.
        return login.Proof?.GetValueOrDefault("token") is { } text && Convert.TryFromBase64String(text, token, out var length)
            ? token[..length]
            : null;
    }
}
