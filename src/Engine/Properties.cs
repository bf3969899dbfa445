using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Engine.Tests")]
[assembly: InternalsVisibleTo("Town.Tests.Land")]
[assembly: InternalsVisibleTo("Town.Tests.SuddenEnds")]
[assembly: InternalsVisibleTo("Quarrowfall.Play")]
[assembly: InternalsVisibleTo("Quarrowfall.Check")]
[assembly: InternalsVisibleTo("Bench")]
