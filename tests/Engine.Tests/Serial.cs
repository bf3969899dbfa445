// All tests of the engine share the one running world.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
