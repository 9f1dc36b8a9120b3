/*
 * Compares the columns in the game's JSON sheets with the code that reads them, so that a column
 * without a reader, or a wrong claim to be unread, fails the test. FindCallers scans the IL of
 * four assemblies once and maps each called method to its callers. Read uses that map to find
 * which properties of a row type have a used getter, and the test holds the result against each
 * row.
 */
using System.Reflection;
using System.Text.Json;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Nobody shall tune a number that does nothing.
public class SheetColumnTests
{
    /// They tell people and other rows which one it is.
    private static readonly string[] Labels = ["id", "index", "name", "note", "unittype", "arena"];

    private readonly Dictionary<MethodBase, HashSet<MethodBase>> callers = FindCallers();

    [Fact]
    public void What_stands_in_a_sheet_is_read_by_the_game_or_its_row_says_that_it_is_not()
    {
        var wrong = new List<string>();
        foreach (var type in typeof(ConfigSheet).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ConfigSheet)) && !type.IsAbstract && type != typeof(ConstantsConfig)))
        {
            // The row type is the type argument of the sheet's base class. Read gives names in
            // lower case, and the column names are compared with them as they stand.
            var read = Read(type.BaseType!.GetGenericArguments()[0]).Except(Labels).ToHashSet();
            using var file = JsonDocument.Parse(File.ReadAllText(GameFiles.Sheet((ConfigSheet)Activator.CreateInstance(type)!)));
            foreach (var (i, row) in file.RootElement.EnumerateArray().Index())
            {
                // A column named unread is the row's own claim that nobody uses it. On ordinary
                // rows it covers the whole row, so a single read column is enough to make the
                // claim wrong.
                var columns = row.EnumerateObject().Select(column => column.Name).Except(Labels).ToList();
                // Here the constant's name is a value in the row, not a column, so it is looked up
                // among the properties that are read from the two classes.
                if (type == typeof(ConstantConfigV2))
                    Check(Read(typeof(ConstantsConfigData)).Concat(Read(typeof(ConstantSearchValueHelper))).Contains(row.GetProperty("constantname").GetString()!.ToLowerInvariant()), row.GetProperty("constantname").GetString()!);
                else if (columns.Contains("unread"))
                    Check(columns.Exists(read.Contains), "the row");
                else
                    foreach (var column in columns.Where(column => !read.Contains(column))) Check(false, column);

                void Check(bool isRead, string what)
                {
                    // Equal values are the contradictions: read but marked unread (true, true), or
                    // neither read nor marked (false, false).
                    if (isRead == columns.Contains("unread")) wrong.Add($"{type.Name}.json, row {i + 1}, {what}: {(isRead ? "is read, and says it isn't" : "nobody reads it")}");
                }
            }
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>
    /// The getter needs a caller that itself passes IsUsed; a chain is followed only that one step.
    /// </summary>
    private IEnumerable<string> Read(Type row) => row.GetProperties()
        .Where(column => callers.TryGetValue(column.GetMethod!, out var readers) && readers.Any(IsUsed)).Select(column => column.Name.ToLowerInvariant());

    /// One that only hands a value on doesn't count while nobody asks it.
    private bool IsUsed(MethodBase method) =>
        callers.ContainsKey(method) || method.IsVirtual || method.IsPrivate || method.IsConstructor || method.Name.Contains('<');

    private static Dictionary<MethodBase, HashSet<MethodBase>> FindCallers()
    {
        // DeclaredOnly leaves inherited methods to the type that declares them, so they aren't
        // scanned again for each subclass.
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var callers = new Dictionary<MethodBase, HashSet<MethodBase>>();
        foreach (var type in new[] { "Simulation", "Rules", "Server", "Client" }.SelectMany(name => Assembly.Load("Quarvel." + name).GetTypes()))
            foreach (var method in type.GetMethods(all).Concat<MethodBase>(type.GetConstructors(all)))
                foreach (var called in CalledBy(method))
                {
                    if (!callers.TryGetValue(called, out var known)) callers[called] = known = [];
                    known.Add(method);
                }
        return callers;
    }

    /// Of the game's own methods, without type parameters.
    private static IEnumerable<MethodBase> CalledBy(MethodBase method)
    {
        // The top byte of a metadata token names its table, so 0x06000012 shifted by 24 gives 6, a
        // method of the same module.
        const int ownMethod = 0x06, otherMember = 0x0A;
        // The pointer values are the second bytes of ldftn and ldvirtftn, which load a method for
        // a delegate; without them, methods passed as lambdas or method groups would seem
        // uncalled.
        const byte call = 0x28, callVirtual = 0x6F, pointer = 0x06, pointerVirtual = 0x07;
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // Goes byte by byte instead of decoding instructions, and stops while four bytes for a
        // token still follow.
        for (var i = 0; i + 4 < code.Length; i++)
        {
            var token = BitConverter.ToInt32(code, i + 1);
            if (code[i] is not (call or callVirtual or pointer or pointerVirtual) || token >> 24 is not (ownMethod or otherMember)) continue;
            MethodBase? called = null;
            // Bytes that only look like a token can make this throw; called then stays null and
            // the place is skipped.
            try { called = method.Module.ResolveMethod(token); }
            catch (Exception e) when (e is ArgumentException or BadImageFormatException or MissingMethodException) { }
            if (called?.Module.Name.StartsWith("Quarvel") == true) yield return called;
        }
    }
}
