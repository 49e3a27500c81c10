using Keystave.Modules;

namespace Keystave.Features;

/// <summary>On every <see cref="AppFeature"/> that the application has.</summary>
public sealed class AppFeatureAttribute : KeystaveAttribute;
