using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Engine.Tests")]
[assembly: InternalsVisibleTo("Town.Tests")]
[assembly: InternalsVisibleTo("Quarrowfall.Play")]
[assembly: InternalsVisibleTo("Bench")]
