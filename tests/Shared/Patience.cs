using System.Runtime.CompilerServices;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Tests;

/// <summary>Tests wait for what the game will do. What it doesn't do any more ends them with an exception that names the place.</summary>
internal static class Patience
{
    [ModuleInitializer]
    public static void Limit() => HeadlessHost.Longest = 30 * 60;
}
