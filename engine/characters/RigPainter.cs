namespace Orlenta.Engine;

/// <summary>Turns a posed rig into quads.</summary>
sealed class RigPainter
{
    readonly List<(RigClip Clip, Matrix3x2 ToObject)> clips = [];

    public void Draw(DrawList list, RigNode tree, Joint[] joints, Matrix3x2 fileToObject, Color tint) =>
        Draw(list, tree, joints, fileToObject, tint, fileToObject.Stretch().X);

    // The sharpness leaves squash and stretch out, so that a piece is painted once and not at every size it passes.
    void Draw(DrawList list, RigNode node, Joint[] joints, Matrix3x2 outer, Color tint, float sharpness)
    {
        if (node.Piece is { } piece)
        {
            list.Add(piece, Matrix3x2.CreateTranslation(piece.Corner) * outer, tint, MaskFor(piece, outer), sharpness);
            return;
        }
        if (!node.Shows(joints)) return;
        var toObject = node.ToParent(joints) * outer;
        if (node.Clip != null) clips.Add((node.Clip, toObject));
        foreach (var child in node.Children)
            Draw(list, child, joints, toObject, tint with { A = tint.A * node.Opacity }, sharpness * node.Transform.Stretch().X);
        if (node.Clip != null) clips.RemoveAt(clips.Count - 1);
    }

    // A quad has one mask: the innermost clip that really cuts it.
    Mask MaskFor(RigPiece piece, Matrix3x2 pieceToObject)
    {
        for (var i = clips.Count - 1; i >= 0; i--)
        {
            var (clip, toObject) = clips[i];
            if (clip.Cuts(piece, pieceToObject * toObject.Inverse()))
                return new Mask(clip, Matrix3x2.CreateTranslation(clip.Corner) * toObject);
        }
        return default;
    }
}
