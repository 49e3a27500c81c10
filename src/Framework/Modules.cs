using Brightloom.Framework.Configuration;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.Http;
using Brightloom.Framework.Notifications;
using Brightloom.Framework.RefreshTime;
using Keystave.Modules;

[assembly: KeystaveModuleId("framework.http", typeof(HttpInstaller))]
[assembly: KeystaveModuleId("framework.configuration.cloud", typeof(RegisterCloudAppInstanceCommand))]
[assembly: KeystaveModuleId("framework.internet.checker", typeof(InternetCheckerInstaller))]
[assembly: KeystaveModuleId("framework.notifications", typeof(NotificationsInstaller))]
[assembly: KeystaveModuleId("vantra.extras.connectivity", typeof(ConnectivityInstaller))]
[assembly: KeystaveModuleId("vantra.shop", typeof(RefreshTimeInstaller))]
