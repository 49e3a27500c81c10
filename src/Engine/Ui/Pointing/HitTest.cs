using System.Numerics;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Engine.Ui.Pointing;

/// <summary>Finds what is below a point, front to back, the way it is painted.</summary>
internal static class HitTest
{
    /// <summary>The front-most solid element at a point of the space that <paramref name="element"/> stands in.</summary>
    /// <param name="but">This and everything in it isn't in the way.</param>
    public static Element? Find(Element element, Vector2 point, Element? but)
    {
        return element is { Active: true, Exists: true, BlocksInput: true, RaisedBy: null }
            && element != but
            && Matrix3x2.Invert(element.ToParent, out Matrix3x2 inside)
                ? FindInside(element, Vector2.Transform(point, inside), but)
                : null;
    }

    private static Element? FindRaised(Dimmer dimmer, Vector2 point, Element? but)
    {
        Vector2 onCanvas = Vector2.Transform(point, dimmer.ToCanvas());
        for (int i = dimmer.Raised.Count - 1; i >= 0; i--)
        {
            if (dimmer.Raised[i] is { IsActive: true, BlocksInput: true } element
                && FindInside(element, element.FromCanvas(onCanvas), but) is { } hit)
            {
                return hit;
            }
        }

        return null;
    }

    private static Element? FindInside(Element element, Vector2 point, Element? but)
    {
        bool isOver = element.Covers(point);
        if (!isOver && element.Clips)
        {
            return null;
        }

        if (element is Dimmer { Raised.Count: > 0, RaisedAreInReach: true } dimmer && FindRaised(dimmer, point, but) is { } raised)
        {
            return raised;
        }

        for (int i = element.Children.Count - 1; i >= 0; i--)
        {
            if (element.Children[i] is Element child && Find(child, point, but) is { } hit)
            {
                return hit;
            }
        }

        return isOver && element.IsSolid ? element : null;
    }
}
