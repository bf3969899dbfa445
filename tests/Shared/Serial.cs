using Xunit.Sdk;
using Xunit.v3;

// The game's tests share the one running world, the log and the stores.
[assembly: Parallelization(Mode = ParallelMode.None)]
