using Keystave.Modules;

namespace Keystave;

/// <summary>
/// A named part of the application that can be switched off, for this run. Services ask <see cref="IsSuspended"/> each time
/// before they do the feature's work.
/// </summary>
public abstract class AppFeature
{
    private bool? suspended;

    public virtual bool SupportsSuspension => false;

    public virtual bool IsActiveByDefault => true;

    /// <summary>Nobody asks for it again after the launch.</summary>
    public virtual bool IsReadAtStartOnly => false;

    public abstract string Id { get; }

    public bool IsSuspended => suspended ?? !IsActiveByDefault;

    public virtual void SetSuspendedTo(bool value)
    {
        if (!SupportsSuspension)
        {
            throw new KeystaveException($"Feature {GetType().Name} doesn't support suspension");
        }

        suspended = value;
    }
}

/// <summary>On every <see cref="AppFeature"/> that the application has.</summary>
public sealed class AppFeatureAttribute : KeystaveAttribute;

/// <summary>The application's features, by id or by class.</summary>
public interface IFeatureSet
{
    /// <summary>Empty until the launch or the first look-up.</summary>
    IReadOnlyList<AppFeature> AllFeatures { get; }

    AppFeature? GetFeatureById(string id);

    T? GetFeature<T>()
        where T : class;
}

/// <inheritdoc cref="IFeatureSet"/>
internal sealed class FeatureSet : IFeatureSet, IInitializable
{
    private readonly List<AppFeature> features = [];

    public Priority InitializationPriority => Priority.Highest;

    public IReadOnlyList<AppFeature> AllFeatures => features;

    public void Initialize()
    {
        if (features.Count == 0)
        {
            features.AddRange(Types.AnnotatedWith<AppFeatureAttribute>().TypesOnly().CreateInstances<AppFeature>());
        }
    }

    public AppFeature? GetFeatureById(string id)
    {
        Initialize();
        return features.Find(feature => feature.Id == id);
    }

    public T? GetFeature<T>()
        where T : class
    {
        Initialize();
        return features.OfType<T>().FirstOrDefault();
    }
}
