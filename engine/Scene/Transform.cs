/*
 * Keeps an object's place as local position, rotation and scale and works out the world values
 * from them on demand. Each setter that changes something calls MarkMoved, which marks this
 * transform and everything below it as stale; the next read of Matrix rebuilds it, asking the
 * parent's Matrix first. World setters turn their value into the parent's space and go through the
 * local ones. SetParent and Leave keep Parent and the parent's list of children in step, so links
 * have to be changed through them.
 */
using System.Numerics;

namespace Ludaro.Engine;

/// <summary>An object's place: its parent and children, and its position, rotation and scale in the parent's space.</summary>
public class Transform : Component
{
    private readonly List<SceneObject> children = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 matrix;
    /// <summary>
    /// While this is false, matrix agrees with the local values and with all parents. It starts
    /// true, so the first read builds the matrix.
    /// </summary>
    private bool stale = true;

    public Transform? Parent { get; private set; }

    public ReadOnlyItems<SceneObject> Children => new(children);

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = Quaternion.Normalize(value);
            MarkMoved();
        }
    }

    public Vector3 LocalEuler
    {
        get => Ludaro.Engine.Rotation.ToEuler(localRotation);
        set => LocalRotation = Ludaro.Engine.Rotation.Euler(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        // Multiplied from the parents' rotations instead of being taken out of Matrix, so scale
        // can't distort it. The right factor, the own rotation, applies first.
        get => Parent == null ? localRotation : Quaternion.Normalize(Parent.Rotation * localRotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>The scale along the own axes, with those of all parents.</summary>
    public Vector3 Scale
    {
        get
        {
            // The rows are the own axes in the world, so their lengths are the scale. Lengths have
            // no sign: a local scale of -2 reads as 2.
            var m = Matrix;
            return new Vector3(
                new Vector3(m.M11, m.M12, m.M13).Length(),
                new Vector3(m.M21, m.M22, m.M23).Length(),
                new Vector3(m.M31, m.M32, m.M33).Length());
        }
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From the own space into the world.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (stale)
            {
                // Vectors are multiplied from the left, so scale comes first, then rotation,
                // translation and the parent. A local position of (1, 0, 0) below a parent at (10,
                // 0, 0) with scale 2 ends at x = 1 * 2 + 10 = 12.
                matrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
                matrix.Translation = LocalPosition;
                if (Parent != null)
                    matrix *= Parent.Matrix;
                stale = false;
            }
            return matrix;
        }
    }

    /// <summary>Rises with every move, so that others can tell whether something changed.</summary>
    public int MoveCount { get; private set; }

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(Object) ?? 0;
        set
        {
            if (Parent == null)
                return;
            // Taken out before the clamp, so Count is the last free place: of three siblings two
            // remain, and int.MaxValue becomes 2, the end.
            Parent.children.Remove(Object);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), Object);
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, Matrix);

    /// <summary>
    /// A matrix that can't be inverted, as with a scale of 0 on one axis, gives zero.
    /// </summary>
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(Matrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    public void SetParent(Transform? parent, bool keepPlace)
    {
        if (parent == Parent)
            return;
        // Looks for a loop before anything is changed, so the exception leaves the tree as it was.
        // A loop would make MarkMoved and Matrix recurse without end.
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{Object.FullPath} can't be put below itself.");
        }
        // The world values have to be read while the old parent is still linked.
        var (position, rotation, scale) = keepPlace ? (Position, Rotation, Scale) : default;
        Parent?.children.Remove(Object);
        Parent = parent;
        parent?.children.Add(Object);
        // Needed even when the place is restored below: the setters return early if a local value
        // stays the same, though the parent's matrix is now another.
        MarkMoved();
        if (keepPlace)
        {
            Position = position;
            Rotation = rotation;
            // World scale 3 below a parent of scale 2 becomes 1.5. The lower bound keeps a parent
            // scale of 0 from dividing by zero.
            LocalScale = parent == null ? scale : scale / Vector3.Max(parent.Scale, new Vector3(1e-6f));
        }
        Object.RefreshTree();
    }

    public void LookAt(Vector3 target) => Rotation = Ludaro.Engine.Rotation.Look(target - Position);

    internal void CopyPlace(Transform source)
    {
        // A RectTransform needs a source of the same kind, or the cast throws.
        if (this is RectTransform rect)
            rect.CopyPlace((RectTransform)source);
        else
            LocalPosition = source.localPosition;
        (LocalRotation, LocalScale) = (source.localRotation, source.localScale);
    }

    internal void Leave()
    {
        Parent?.children.Remove(Object);
        Parent = null;
    }

    /// <summary>The own matrix and all below have to be worked out again.</summary>
    protected void MarkMoved()
    {
        MoveCount++;
        OnMoved();
        stale = true;
        // Goes down the whole branch even where it is stale already, so MoveCount rises for every
        // object below too.
        foreach (var child in children)
            child.Transform.MarkMoved();
    }

    protected virtual void OnMoved()
    {
    }
}
