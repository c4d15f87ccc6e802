namespace pellatrove.matrix;

/// <summary>A linked list that is filled at the back and emptied at the front, and from which any item can be taken out.</summary>
public class Queue<T>
{
    public Node<T>? first;
    public Node<T>? last;

    public int length { get; private set; }

    public virtual bool isEmpty() => first == null;

    public virtual Node<T>? head() => first;

    public virtual Node<T>? tail() => last;

    public virtual void push(T data)
    {
        var node = new Node<T>(data);
        if (last == null)
            first = node;
        else
            last.next = node;
        last = node;
        length++;
    }

    public virtual void unshift(T data)
    {
        first = new Node<T>(data) { next = first };
        last ??= first;
        length++;
    }

    public virtual T? shift()
    {
        if (first == null)
            return default;
        var data = first.data;
        unlink(null, first);
        return data;
    }

    /// <summary>Takes out the frontmost item that equals the given one.</summary>
    public virtual void removeNode(T nodeValue)
    {
        Node<T>? previous = null;
        for (var node = first; node != null; previous = node, node = node.next)
        {
            if (!EqualityComparer<T>.Default.Equals(node.data, nodeValue))
                continue;
            unlink(previous, node);
            return;
        }
    }

    public virtual void clear()
    {
        first = last = null;
        length = 0;
    }

    void unlink(Node<T>? previous, Node<T> node)
    {
        if (previous == null)
            first = node.next;
        else
            previous.next = node.next;
        if (last == node)
            last = previous;
        length--;
    }
}
