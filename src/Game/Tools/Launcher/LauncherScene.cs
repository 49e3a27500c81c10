/*
 * Builds the screen on which launcher options are set before the game starts. Build finds the
 * option types in the assemblies, takes over the instances that already wait in
 * PreservedLauncherOptions and hands the whole list to LauncherPanel, which makes a row for each
 * item and writes the input straight back into it. Both ways to start go through Leave, which lets
 * the options act, keeps them among the scene survivors, starts and then unloads this scene. The
 * panel and Leave share the same option instances, so nothing has to be copied on leaving.
 */
using System.Reflection;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Tools.Screens;

namespace Brightloom.Vantra.Tools.Launcher;

/// <summary>Lets developers choose how the game starts. It comes before all services.</summary>
internal static class LauncherScene
{
    public const string Name = "Launcher";

    /// <param name="assemblies">Where options are looked for.</param>
    public static void Build(Scene scene, GameLoop loop, IEnumerable<Assembly> assemblies)
    {
        // Without any PreservedLauncherOptions this list is empty, and GetOption creates every
        // option anew.
        List<LauncherOption> given = [.. loop.Scenes.All<PreservedLauncherOptions>().SelectMany(preserved => preserved.Options)];
        LauncherOption[] options = [.. assemblies.SelectMany(assembly => assembly.GetTypes()).Where(IsOption).Select(GetOption)];
        var panel = new LauncherPanel(options, Launch, PlayNight) { Width = 940 };
        scene.Attach(new Canvas(loop.Ui) { Content = [new Backdrop(), panel] });
        scene.Attach(new Canvas(loop.Ui, order: 50) { Content = [new FocusFrame(loop.Ui)] });

        // What the command line has asked for stands there as chosen, and can still be changed.
        LauncherOption GetOption(Type type) =>
            given.Find(option => option.GetType() == type) ?? (LauncherOption)Activator.CreateInstance(type)!;

        void Launch() => Leave(() => loop.Scenes.Load(SceneNames.Splash));

        void PlayNight() => Leave(() =>
        {
            if (GameStart.StartServices(loop))
            {
                DeveloperScreens.Open(loop, SceneNames.Starter);
            }
        });

        void Leave(Action start)
        {
            // Has to come before start: PlayNight brings up the services in there, and
            // BeforeServices is the options' last chance to act without them.
            Array.ForEach(options, option => option.BeforeServices(loop));
            // The given options already lie in a PreservedLauncherOptions of their own, so only
            // the rest is added. With four options found and one of them given, three go in here.
            loop.Scenes.Survivors.Add(new PreservedLauncherOptions([.. options.Except(given)]));
            start();
            loop.Scenes.Unload(scene);
        }
    }

    /// <summary>
    /// A new option shows up by itself once it is a concrete LauncherOption marked with Install. It
    /// also needs a parameterless constructor, because GetOption creates it through Activator.
    /// </summary>
    private static bool IsOption(Type type) =>
        !type.IsAbstract && type.IsAssignableTo(typeof(LauncherOption)) && type.IsDefined(typeof(InstallAttribute));
}

/// <summary>One row for each option, and the button that starts the game with them.</summary>
internal sealed class LauncherPanel : Panel
{
    private readonly Action launch;

    public LauncherPanel(IEnumerable<LauncherOption> options, Action launch, Action playNight)
    {
        // Set before the loop because BuildRow hooks this field to the button items.
        this.launch = launch;
        foreach (LauncherOption option in options)
        {
            LauncherItem item = option.GetItem();
            Element row = BuildRow(item);
            if (option.IsOptional)
            {
                item.IsEnabled = false;
                row.Active = false;
                // One tick sets both the item and its row, so a value can be edited only while it
                // counts.
                Attach(new NamedRow(item.EnablerDescription, new Check(changed: isOn => row.Active = item.IsEnabled = isOn)));
            }

            Attach(row);
        }

        Attach(new ActionButton("A single night", playNight) { Width = Length.Fill });
        Attach(new ActionButton("Play", launch) { Tone = ButtonTone.Call, Width = Length.Fill });
    }

    private static TextBox BuildTextBox(LauncherTextItem item)
    {
        var box = new TextBox { Text = item.DefaultValue, IntegersOnly = item.IsNumber, Width = 320 };
        box.Edited += text => item.Value = text;
        return box;
    }

    private Element BuildRow(LauncherItem item)
    {
        switch (item)
        {
            case LauncherDropdownItem choice:
                return new NamedRow(item.Description, new Choice(choice.Options, choice.SelectedIndex, index => choice.SelectedIndex = index) { Width = 420 });
            case LauncherTextItem text:
                return new NamedRow(item.Description, BuildTextBox(text));
            case LauncherCheckboxItem box:
                return new NamedRow(item.Description, new Check(box.Value, isOn => box.Value = isOn));
            case LauncherButtonItem button:
                // A button item starts the game as well: its row calls Click, and launch listens
                // to OnClick.
                button.OnClick += launch;
                return new ActionButton(item.Description, button.Click) { Width = Length.Fill };
            default:
                // A new kind of item needs its own case above, or the launcher fails while it is
                // being built.
                throw new ArgumentException($"The launcher has no row for a {item.GetType().Name}.");
        }
    }
}
