/*
 * Binds the feature set and the event emitter, each as one singleton behind two interfaces, so
 * that what is registered through one is seen through the other. At launch the instances of the
 * marked classes are registered; before that each question finds no feature and is answered with
 * unlocked.
 */
namespace Brightloom.Vantra.Meta.Features;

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
