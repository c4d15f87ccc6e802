namespace pellatrove.misc.sort;

/// <summary>The same order under the name that the queue of a boss fight knows.</summary>
public class BossFightDataQueueSorter : BossFightDataSorter;
