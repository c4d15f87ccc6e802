namespace vantex.display;

/// <summary>A container that keeps none of its children.</summary>
public class DisplayObjectContainer : DisplayObject
{
    public int numChildren => 0;

    public void addChild(DisplayObject child) { }
    public void addChildAt(DisplayObject child, int index) { }
    public void removeChild(DisplayObject child) { }
    public void removeChildAt(int index) { }

    public bool contains(DisplayObject child) => false;
    public int getChildIndex(DisplayObject child) => -1;
    public DisplayObject? getChildAt(int index) => null;
    public DisplayObject? getChildByName(string childName) => null;
}
