// There is one screen and one window system, so the tests of this project run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
