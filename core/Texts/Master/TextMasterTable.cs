/*
 * Searches the rows by halving, which needs them in ascending order of Category;
 * TextMemoryDatabase.Write sorts them so.
 */
using System.Diagnostics.CodeAnalysis;
using VelkTextMaster.Definition;

namespace Master.Tables;

/// <summary>Finds a category among rows that are sorted by it.</summary>
public sealed class TextMasterTable(TextMaster[] sortedRows)
{
    public bool TryFindByCategory(uint key, [NotNullWhen(true)] out TextMaster? result)
    {
        var (lo, hi) = (0, sortedRows.Length - 1);
        // The row, if there is one, lies within lo and hi. Without rows hi starts at -1 and the
        // loop is skipped.
        while (lo <= hi)
        {
            var mid = (lo + hi) / 2;
            result = sortedRows[mid];
            if (result.Category == key)
                return true;
            if (result.Category < key)
                lo = mid + 1;
            else
                hi = mid - 1;
        }
        // Needed because result still holds the last row that was compared.
        result = null;
        return false;
    }
}
