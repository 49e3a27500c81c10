using Brightloom.Framework.Sound.Parameters;

namespace Brightloom.Framework.Sound;

/// <summary>Changes what is playing, or the whole mix.</summary>
public interface ISoundParameterApplier
{
    void ApplyParameter(ISoundParameter parameter);
}
