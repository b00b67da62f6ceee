/*
 * Builds an owl from a template and moves its eyes frame by frame. Add copies the single pupil and
 * lid of the model once for each side and keeps the copies in two arrays, where index 0 is left
 * and 1 is right. LateUpdate then shows or hides the lids and shifts the pupils, relying on that
 * same order.
 */
namespace GameScene.Glimmet;

/// <summary>The clip of a board: an owl that follows the pointer with its eyes, and shuts them when others must.</summary>
public sealed class Owl : Component, ILateUpdate
{
    private const float EyeAside = 0.0275f;
    private const float EyeAhead = 0.006f;
    private const float EyeHeight = 0.0745f;

    /// <summary>How far a pupil goes from the middle of its eye.</summary>
    private const float Roll = 0.0085f;

    private const float BlinkSeconds = 0.14f;

    private readonly Transform[] pupils = new Transform[2];
    private readonly SceneObject[] lids = new SceneObject[2];
    private float untilBlink = 2;

    public bool IsAsleep { get; set; }

    public static Owl Add(SceneObject template, SceneObject parent)
    {
        var body = template.Instantiate(parent);
        body.Name = "Owl";
        var owl = new Owl();
        foreach (var (eye, side) in new[] { -1, 1 }.Index())
        {
            owl.pupils[eye] = Copy(body.Find("./Pupil"), side);
            owl.lids[eye] = Copy(body.Find("./Lid"), side).Object;
        }
        // Only after copying, so that the copies are taken from parts that are still active.
        body.Find("./Pupil").Active = body.Find("./Lid").Active = false;
        return body.Add(owl);

        Transform Copy(SceneObject part, int side)
        {
            var copy = part.Instantiate(body);
            copy.Name += side < 0 ? " Left" : " Right";
            copy.Transform.LocalPosition = new Vector3(side * EyeAside, EyeHeight + (part.Name == "Lid" ? 0.003f : 0), EyeAhead);
            return copy.Transform;
        }
    }

    public void LateUpdate()
    {
        // Below zero the lids are shut; once past -0.14 the next blink is set 2 to 6 seconds
        // ahead. A random 0.5 gives 4 seconds.
        untilBlink -= GameTime.DeltaTime;
        if (untilBlink < -BlinkSeconds)
            untilBlink = 2 + 4 * Core.Host.Random.NextSingle();
        foreach (var lid in lids)
            lid.Active = IsAsleep || untilBlink < 0;
        if (Tree.MainCamera is not { } camera)
            return;
        var way = (FindPointer() ?? Tree.Screen.Size / 2) - camera.WorldToScreen(Transform.Position);
        var far = way.Length();
        // Turns pixels into a shift of at most Roll, reached a quarter of the screen's height
        // away. At a height of 1080, a pointer 135 pixels off gives half of it, 0.00425. The lower
        // bound of 1 avoids dividing by zero when the pointer is right on the owl.
        way *= Roll / MathF.Max(far, 1) * MathF.Min(far / (Tree.Screen.Size.Y * 0.25f), 1);
        for (var eye = 0; eye < pupils.Length; eye++)
            pupils[eye].LocalPosition = new Vector3((eye * 2 - 1) * EyeAside + way.X, EyeHeight, EyeAhead + way.Y);
    }

    private static Vector2? FindPointer()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer { IsOver: true } pointer)
                return pointer.Position;
        }
        return null;
    }
}
