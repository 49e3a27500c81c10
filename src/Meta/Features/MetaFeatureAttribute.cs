namespace Brightloom.Vantra.Meta.Features;

/// <summary>On an <see cref="IMetaFeature"/>: it is created at the start and found in the <see cref="IMetaFeatureSet"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MetaFeatureAttribute : KeystaveAttribute;
