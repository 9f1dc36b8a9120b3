/*
 * Evaluates a formula while reading it, without building a tree. `IsTrue` splits it into words and
 * calls `Comparison`, which goes down through `Sum` and `Product` to `Value`; the deeper a method,
 * the tighter its signs bind, and brackets and functions lead back up to `Comparison`. They share
 * `_next`, which only moves forward, so an instance serves for one evaluation. Values travel as
 * objects, and numbers must be doubles.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Quarvel.Rules;

/// Formulas as in a spreadsheet, on what is known of the player: `AND(castleLevel >= 3, Gold < IF(iapCount > 0, 500, 100 + 20 * currentArena))`.
public sealed partial class OfferCondition
{
    private readonly string[] _words;
    private readonly object _player;
    private int _next;

    private OfferCondition(string formula, object player) =>
        (_words, _player) = ([.. Words().Matches(formula).Select(word => word.Value)], player);

    /// An empty formula is true. Throws a FormatException at one that makes no sense.
    public static bool IsTrue(string formula, object player)
    {
        if (string.IsNullOrWhiteSpace(formula)) return true;
        var condition = new OfferCondition(formula, player);
        // A result that is no bool, such as a plain number, counts as false and does not throw.
        var result = condition.Comparison() is true;
        // Catches chained signs too: `1 < 2 < 3` stops after `1 < 2` and complains about the
        // second `<`.
        if (condition._next < condition._words.Length) throw new FormatException($"What is \"{condition.Word}\" in \"{formula}\"?");
        return result;
    }

    /// <summary>
    /// Empty past the end, so the callers can look ahead without checking bounds.
    /// </summary>
    private string Word => _next < _words.Length ? _words[_next] : "";

    private object Comparison()
    {
        var left = Sum();
        if (Word is not ("<" or ">" or "<=" or ">=" or "=" or "<>")) return left;
        var sign = _words[_next++];
        var right = Sum();
        // The last case is `<>`, written so that it is false for NaN, which 0 / 0 gives.
        if (left is double a && right is double b)
            return sign switch { "<" => a < b, ">" => a > b, "<=" => a <= b, ">=" => a >= b, "=" => a == b, _ => a < b || a > b };
        // Values of different kinds are merely unequal: `1 = "1"` is false, not an error.
        return sign switch { "=" => left.Equals(right), "<>" => !left.Equals(right), _ => throw new FormatException($"{left} {sign} {right}") };
    }

    private object Sum()
    {
        var sum = Product();
        while (Word is "+" or "-") sum = _words[_next++] == "+" ? Number(sum) + Number(Product()) : Number(sum) - Number(Product());
        return sum;
    }

    private object Product()
    {
        var product = Value();
        while (Word is "*" or "/") product = _words[_next++] == "*" ? Number(product) * Number(Value()) : Number(product) / Number(Value());
        return product;
    }

    private object Value()
    {
        var word = Word;
        _next++;
        if (word == "-") return -Number(Value());
        if (word == "(") return Until(")", Comparison());
        if (word.StartsWith('"')) return word.Trim('"');
        if (double.TryParse(word, CultureInfo.InvariantCulture, out var number)) return number;
        // These words are known in any case, while property names must match exactly. `List`
        // evaluates each part, so an unknown name throws even in the branch that IF doesn't take.
        switch (word.ToUpperInvariant())
        {
            case "AND": return List().TrueForAll(part => part is true);
            case "OR": return List().Exists(part => part is true);
            case "NOT": return !List().TrueForAll(part => part is true);
            case "IF": return List() is [bool condition, var then, var otherwise] ? condition ? then : otherwise : throw new FormatException("IF takes a condition and two values");
            case "TRUE": return true;
            case "FALSE": return false;
        }
        // Only int and float are widened; another number type, such as long, would be refused by
        // `Number`. A property that holds null throws like an unknown one.
        return _player.GetType().GetProperty(word)?.GetValue(_player) switch
        {
            null => throw new FormatException($"Nobody knows \"{word}\" of a player"),
            int whole => (double)whole,
            float broken => (double)broken,
            var other => other,
        };
    }

    private static double Number(object value) => value is double number ? number : throw new FormatException($"{value} is no number");

    private List<object> List()
    {
        Until("(", 0);
        var parts = new List<object> { Comparison() };
        while (Word == ",")
        {
            _next++;
            parts.Add(Comparison());
        }
        return (List<object>)Until(")", parts);
    }

    /// <summary>
    /// The argument `value` is evaluated before this runs, so in `Until(")", Comparison())` the
    /// inside is already read when the bracket is checked.
    /// </summary>
    private object Until(string word, object value)
    {
        if (Word != word) throw new FormatException($"\"{word}\" is missing before \"{Word}\"");
        _next++;
        return value;
    }

    /// <summary>
    /// The order matters: `\S` comes last, so `&lt;=` stays whole, and a stray character becomes a
    /// word that can be complained about.
    /// </summary>
    [GeneratedRegex("""
        "[^"]*"|[\d.]+|\w+|<=|>=|<>|\S
        """)]
    private static partial Regex Words();
}
