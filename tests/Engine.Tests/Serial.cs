using Xunit.Sdk;
using Xunit.v3;

// All tests of the engine share the one running world.
[assembly: Parallelization(Mode = ParallelMode.None)]
