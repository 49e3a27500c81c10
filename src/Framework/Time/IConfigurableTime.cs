namespace Brightloom.Framework.Time;

/// <summary>Lets a developer look at another day. The offset is kept on this device.</summary>
public interface IConfigurableTime
{
    /// <summary>False in a normal run: then the offset has no effect.</summary>
    bool IsConfigurable { get; }

    TimeSpan CurrentOffset { get; set; }
}
