using System;
using System.Collections.Generic;
using Microsoft.CodeAnalysis;

namespace Quarrowfall.Analyzers;

/// <summary>Knows which types can hold something destroyed.</summary>
internal sealed class SceneTypes
{
    private readonly INamedTypeSymbol entity;

    /// <summary>Interfaces that scene types of this program implement.</summary>
    private readonly Lazy<HashSet<ISymbol>> interfaces;

    private SceneTypes(INamedTypeSymbol entity, Compilation compilation)
    {
        this.entity = entity;
        interfaces = new(() =>
        {
            HashSet<ISymbol> found = new(SymbolEqualityComparer.Default);
            Collect(compilation.Assembly.GlobalNamespace, found);
            return found;
        });
    }

    public static SceneTypes? Of(Compilation compilation) =>
        compilation.GetTypeByMetadataName("Quarrowfall.Engine.Scenes.Entity") is { } entity ? new(entity, compilation) : null;

    public bool IsEngine(IMethodSymbol method) => SymbolEqualityComparer.Default.Equals(method.ContainingAssembly, entity.ContainingAssembly);

    public bool MayBeDestroyed(ITypeSymbol type)
    {
        if (type is ITypeParameterSymbol parameter)
        {
            foreach (ITypeSymbol constraint in parameter.ConstraintTypes)
                if (MayBeDestroyed(constraint))
                    return true;
            return false;
        }
        return type.TypeKind == TypeKind.Interface ? interfaces.Value.Contains(type.OriginalDefinition) : IsEntity(type);
    }

    private bool IsEntity(ITypeSymbol type)
    {
        for (ITypeSymbol? at = type; at is not null; at = at.BaseType)
            if (SymbolEqualityComparer.Default.Equals(at, entity))
                return true;
        return false;
    }

    private void Collect(INamespaceOrTypeSymbol container, HashSet<ISymbol> found)
    {
        foreach (ISymbol member in container.GetMembers())
        {
            if (member is not INamespaceOrTypeSymbol inner)
                continue;
            if (member is INamedTypeSymbol { TypeKind: TypeKind.Class } type && IsEntity(type))
                foreach (INamedTypeSymbol implemented in type.AllInterfaces)
                    if (SymbolEqualityComparer.Default.Equals(implemented.ContainingAssembly, type.ContainingAssembly))
                        found.Add(implemented.OriginalDefinition);
            Collect(inner, found);
        }
    }
}
