namespace Brightloom.Vantra.Meta.Features;

/// <summary>Answers whether the player may use a feature of the lobby. One that nobody knows is unlocked.</summary>
public interface IMetaFeatureSet
{
    bool IsUnlocked<T>()
        where T : IMetaFeature;

    bool IsUnlocked(string id);
}

/// <summary>All features of the lobby. Who wants to know about one of them asks <see cref="IMetaFeatureSet"/>.</summary>
public interface IMetaFeatureRegistry
{
    void Register(IMetaFeature feature);

    IEnumerable<T> GetAll<T>()
        where T : IMetaFeature;
}

/// <inheritdoc cref="IMetaFeatureSet"/>
internal sealed class MetaFeatureSet : IMetaFeatureSet, IMetaFeatureRegistry
{
    private readonly List<IMetaFeature> features = [];

    public void Register(IMetaFeature feature) => features.Add(feature);

    public IEnumerable<T> GetAll<T>()
        where T : IMetaFeature => features.OfType<T>();

    public bool IsUnlocked<T>()
        where T : IMetaFeature => IsUnlocked(GetAll<T>().FirstOrDefault(), typeof(T).FullName!);

    public bool IsUnlocked(string id) => IsUnlocked(features.Find(feature => feature.Id == id), id);

    private static bool IsUnlocked(IMetaFeature? feature, string name)
    {
        if (feature is null)
        {
            Log.Info($"Unknown feature: {name}. Assume unlocked");
        }

        return feature?.IsUnlocked ?? true;
    }
}

public interface IMetaFeaturesEventEmitter
{
    /// <summary>The feature with this id may have been locked or unlocked.</summary>
    event Action<string>? Refresh;
}

/// <summary>For a feature whose own state opens or ends it; others listen to <see cref="IMetaFeaturesEventEmitter"/>.</summary>
public interface IMetaFeaturesEventInvoker
{
    /// <param name="feature">Its id.</param>
    void InvokeRefresh(string feature);
}

/// <inheritdoc cref="IMetaFeaturesEventEmitter"/>
internal sealed class MetaFeaturesEventEmitter : IMetaFeaturesEventEmitter, IMetaFeaturesEventInvoker
{
    public event Action<string>? Refresh;

    public void InvokeRefresh(string feature) => Refresh.Raise(feature);
}

/// <summary>Creates all features of the lobby at the start.</summary>
[Install]
public sealed class MetaFeatureInstaller : ModuleInstaller<MetaFeatureInstaller.Launcher>
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IMetaFeatureSet, IMetaFeatureRegistry>().ImplementedBy<MetaFeatureSet>().AsSingleton();
        services.Add<IMetaFeaturesEventEmitter, IMetaFeaturesEventInvoker>().ImplementedBy<MetaFeaturesEventEmitter>().AsSingleton();
    }

    public sealed class Launcher(IMetaFeatureRegistry registry, IAttributedInstancesFactory<MetaFeatureAttribute, IMetaFeature> features) : ModuleLauncher
    {
        public override void Launch()
        {
            foreach (IMetaFeature feature in features.GetInstances())
            {
                registry.Register(feature);
            }
        }
    }
}
