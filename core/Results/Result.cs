using Ludaro.Engine;

namespace VelkCore;

/// <summary>The outcome of something that may fail in an expected way: success, or the exception that tells why not.</summary>
public sealed class Result
{
    private Result(Exception? exception) => Exception = exception;

    public Exception? Exception { get; }

    public bool IsSuccess => Exception == null;

    public static Result Success() => new(null);

    public static Result Failure(Exception exception) => new(exception);

    public static Result<T> Success<T>(T value) => new(value);

    public static Result<T> Failure<T>(Exception exception) => new(exception);

    public override string ToString() => Exception?.ToString() ?? "Success";
}

/// <summary>As <see cref="Result"/>, with a value when it succeeded.</summary>
public sealed class Result<T>
{
    private readonly T value;

    public Result(T value) => this.value = value;

    public Result(Exception exception) => (Exception, value) = (exception, default!);

    public Exception? Exception { get; }

    public bool IsSuccess => Exception == null;

    /// <summary>A failed result throws its own exception here.</summary>
    public T Value => Exception == null ? value : throw Exception;

    public override string? ToString() => Exception?.ToString() ?? value?.ToString();
}

public static class ResultExtension
{
    /// <summary>Brings a failure that nobody waits for into the log. What can't be done here at all is none.</summary>
    public static Result Reported(this Result result)
    {
        if (result.Exception is not (null or NotSupportedException))
            MainLoop.Current.Report(result.Exception);
        return result;
    }

    public static Result ToResult(this Exception exception) => Result.Failure(exception);

    public static Result<T> ToResult<T>(this Exception exception) => Result.Failure<T>(exception);
}
