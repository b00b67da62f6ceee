/*
 * Hands a result to Reported and returns what that gives back.
 */
namespace ZaboCore;

public static class ResultExtensions
{
    public static Result LogUnlessSuccess(this Result result) => result.Reported();
}
