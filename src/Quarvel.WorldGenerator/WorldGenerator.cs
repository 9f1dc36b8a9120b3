/*
 * Turns component classes into world accessors as a Roslyn generator. Candidates pass a syntax
 * filter and a semantic check, become Kind objects and are collected into one array. ContextWriter
 * then writes one source for each of the three contexts and a shared one, from the same array.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quarvel.WorldGenerator;

/// Writes the accessors of the battle world from its component classes, so that a new kind of component is one small class.
[Generator]
public sealed class WorldGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Type.Interfaces holds what the class implements directly, so an IComponent that comes
        // only from a base class isn't counted.
        var kinds = context.SyntaxProvider.CreateSyntaxProvider(
            (node, _) => node is ClassDeclarationSyntax { AttributeLists.Count: > 0, BaseList: not null },
            (found, _) => found.SemanticModel.GetDeclaredSymbol(found.Node) is INamedTypeSymbol type && type.Interfaces.Any(i => i.Name == "IComponent") ? Kind.From(type) : null);
        context.RegisterSourceOutput(kinds.Where(k => k is not null).Select((k, _) => k!).Collect(), Write);
    }

    private static void Write(SourceProductionContext output, ImmutableArray<Kind> kinds)
    {
        foreach (var context in new[] { "Game", "Input", "Meta" })
            output.AddSource($"{context}World.g.cs", new ContextWriter(context, kinds).Write());
        output.AddSource("Shared.g.cs", ContextWriter.WriteShared(kinds));
    }
}
