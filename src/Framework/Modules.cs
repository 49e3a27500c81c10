using Brightloom.Framework.Analytics;
using Brightloom.Framework.Analytics.Attribution;
using Brightloom.Framework.Analytics.Mobile;
using Brightloom.Framework.Analytics.Mock;
using Brightloom.Framework.Analytics.Product;
using Brightloom.Framework.Analytics.Social;
using Brightloom.Framework.Configuration;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.Http;
using Brightloom.Framework.Id;
using Brightloom.Framework.Notifications;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Vibration;
using Keystave.Modules;

[assembly: KeystaveModuleId("analytics.attribution", typeof(AttributionEventTracker))]
[assembly: KeystaveModuleId("framework.analytics", typeof(AnalyticsInstaller))]
[assembly: KeystaveModuleId("framework.analytics.mobile", typeof(MobileAnalyticsEventTracker))]
[assembly: KeystaveModuleId("framework.analytics.mock", typeof(MockAnalyticsInstaller))]
[assembly: KeystaveModuleId("framework.analytics.product", typeof(ProductAnalyticsEventTracker))]
[assembly: KeystaveModuleId("framework.analytics.social", typeof(SocialAnalyticsEventTracker))]
[assembly: KeystaveModuleId("framework.firstsession", typeof(FirstSessionTrackerInstaller))]
[assembly: KeystaveModuleId("framework.http", typeof(HttpInstaller))]
[assembly: KeystaveModuleId("framework.configuration.cloud", typeof(RegisterCloudAppInstanceCommand))]
[assembly: KeystaveModuleId("framework.id", typeof(UserIdProvider))]
[assembly: KeystaveModuleId("framework.internet.checker", typeof(InternetCheckerInstaller))]
[assembly: KeystaveModuleId("framework.notifications", typeof(NotificationsInstaller))]
[assembly: KeystaveModuleId("vantra.extras.connectivity", typeof(ConnectivityInstaller))]
[assembly: KeystaveModuleId("vantra.shop", typeof(RefreshTimeInstaller))]
[assembly: KeystaveModuleId("framework.vibration", typeof(VibrationInstaller))]
