namespace Keystave.Configuration;

/// <summary>
/// Several configurations in one file. Each property is a <see cref="ConfigFile"/> and is filled from the lines below
/// "section.NAME:", which are a table or JSON.
/// </summary>
public abstract class CompoundConfig : ConfigFile;
