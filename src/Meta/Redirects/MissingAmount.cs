namespace Brightloom.Vantra.Meta.Redirects;

/// <summary>What a <see cref="NotEnoughCurrencyWindow"/> has to say.</summary>
internal record MissingAmount(Amount Amount);

/// <inheritdoc/>
internal sealed record MissingAmount<TWindow>(Amount Amount) : MissingAmount(Amount), IWindowOptions<TWindow>
    where TWindow : NotEnoughCurrencyWindow;
