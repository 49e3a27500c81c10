/*
 * Registers the HTTP services as singletons, so that the clients made by the factory share one
 * HttpConnection, and with it one connection pool and one set of JSON settings.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Http;

[Install]
public sealed class HttpInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<HttpConnection>().ImplementedBy<HttpConnection>().AsSingleton();
        services.Add<IHttpClientFactory>().ImplementedBy<HttpClientFactory>().AsSingleton();
        services.Add<IWebRequestsExecutor>().ImplementedBy<QueuedWebRequestsExecutor>().AsSingleton();
        services.Add<IScopedHostProvider>().ImplementedBy<ScopedHostProvider>().AsSingleton();
    }
}
