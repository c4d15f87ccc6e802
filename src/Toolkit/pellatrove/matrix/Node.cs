namespace pellatrove.matrix;

/// <summary>One link of a <see cref="Queue{T}"/>.</summary>
public class Node<T>(T data)
{
    public Node<T>? next;
    public T data = data;
}
