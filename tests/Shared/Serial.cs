// The game's tests share the one running world, the log and the stores.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
