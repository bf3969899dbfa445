using System.Runtime.CompilerServices;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Tests;

/// <summary>The tests see the game's own resources.</summary>
internal static class BuiltInResources
{
    [ModuleInitializer]
    public static void Add() => Resources.AddBuiltIn();
}
