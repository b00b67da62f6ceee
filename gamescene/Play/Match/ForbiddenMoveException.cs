using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace GameScene;

/// <summary>The rules refuse a move, which has changed nothing. Whatever else a board throws is a fault and is reported.</summary>
public sealed class ForbiddenMoveException(string reason) : Exception(reason)
{
    /// <summary>Goes on only where this holds; the refusal quotes it.</summary>
    public static void Require([DoesNotReturnIf(false)] bool isAllowed, [CallerArgumentExpression(nameof(isAllowed))] string rule = "")
    {
        if (!isAllowed)
            throw new ForbiddenMoveException($"not {rule}");
    }
}
