namespace Brightloom.Engine.Ui.Layout;

/// <summary>What has to be done again after a property of an element changed.</summary>
public enum Change
{
    /// <summary>Only the picture: nothing moves.</summary>
    Look,

    /// <summary>The element lays out its inside, and its surroundings if it takes up another size now.</summary>
    Content,

    /// <summary>What is around it lays out too.</summary>
    Place,
}
