/*
 * Fills a window with a single YarnBall, made with 220.
 */
using Brightloom.Framework.UI;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Dialogs;

internal sealed class SpinnerWindow : Window
{
    protected override Element Build() => new YarnBall(220);
}
