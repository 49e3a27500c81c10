/*
 * A marker attribute with no data or behaviour of its own.
 */
using Keystave.Modules;

namespace Brightloom.Framework.Analytics.Events;

public sealed class EventDataExtractorAttribute : KeystaveAttribute;
