using System.Numerics;

namespace Quarvel.Engine;

// Components take these on to hear of the finger on their object or on what lies below it in the tree.
// Each notice goes to the nearest object that has a component for it.

public interface IPointerPress
{
    void OnPointerDown(Touch touch);

    /// The finger left the screen, wherever it was, or a drag took over.
    void OnPointerUp(Touch touch) { }
}

public interface IPointerClick
{
    void OnPointerClick(Touch touch);
}

/// A finger hovers only while it presses. All objects from the touched one up to the root hear of it.
public interface IPointerHover
{
    void OnPointerEnter(Touch touch);
    void OnPointerExit(Touch touch);
}

public interface IDrag
{
    /// The object moves with the finger: touches go to what lies under it.
    bool IsCarried => true;

    /// Whether it follows a drag in that direction; otherwise an object further up may.
    bool Follows(Vector2 direction) => true;

    /// A finger came down that may drag it later.
    void OnTouched(Touch touch) { }

    void OnDragBegin(Touch touch) { }
    void OnDrag(Touch touch);
    void OnDragEnd(Touch touch) { }
}

/// Something dragged was let go here; `Touch.Dragged` says what. Comes before its drag ends.
public interface IDrop
{
    void OnDrop(Touch touch);
}

public interface IWheel
{
    void OnWheel(float turns);

    /// The keys that leaf; up is positive.
    void OnPage(float pages) { }
}
