// There is one running program and one screen, so the tests of a project run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
