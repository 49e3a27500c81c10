namespace Keystave.Modules;

/// <summary>Sees only the module installers that are a <typeparamref name="T"/>.</summary>
public abstract class TypedModulesInstallerProcessor<T> : IModuleInstallerProcessor
{
    public void Process(IModuleInstaller installer)
    {
        if (installer is T typedInstaller)
        {
            ProcessInternal(typedInstaller);
        }
    }

    protected abstract void ProcessInternal(T typedInstaller);
}
