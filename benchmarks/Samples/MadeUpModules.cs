/*
 * Generates interfaces, services and installers with Reflection.Emit and loads them as an
 * assembly. Build declares the interfaces and services first, because they refer to each other,
 * then adds their members and one installer for each module, and finishes the types before saving.
 * The installers call back into Bind, so it must stay public and keep its parameters in step with
 * the emitted calls. A static count gives each assembly a new name.
 */
using System.Reflection;
using System.Reflection.Emit;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Bench.Samples;

/// <summary>
/// Writes an assembly like a large game's: modules whose services know each other, through constructors in chains, through
/// injected properties in circles.
/// </summary>
public static class MadeUpModules
{
    private const int ServicesEach = 6;
    private const int ChainLength = 40;
    private const MethodAttributes Method = MethodAttributes.Public | MethodAttributes.HideBySig;

    private static int Count;

    public static Assembly Build(int modules)
    {
        var assembly = new PersistedAssemblyBuilder(new AssemblyName($"MadeUp{++Count}"), typeof(object).Assembly);
        assembly.SetCustomAttribute(Marker<KeystaveDiscoverableAttribute>());
        ModuleBuilder code = assembly.DefineDynamicModule("Code");
        TypeBuilder[] interfaces = Types(code, "IService", TypeAttributes.Interface | TypeAttributes.Abstract, modules * ServicesEach);
        TypeBuilder[] services = Types(code, "Service", TypeAttributes.Class, modules * ServicesEach);
        for (int i = 0; i < services.Length; i++)
        {
            services[i].AddInterfaceImplementation(interfaces[i]);
            // Each constructor asks for the next service, and every fortieth asks for none, which
            // ends the chain: 0 needs 1, and so on up to 39. The last service wraps round to the
            // first, so fewer than 40 services, that is fewer than seven modules, would have no
            // end and form a circle.
            DefineConstructor(services[i], (i + 1) % ChainLength == 0 ? [] : [interfaces[(i + 1) % services.Length]]);
            // Properties have no such end, so Next runs in a circle through all services. The
            // factors spread the other two over distant modules: of 60 services, number 3 gets 93
            // % 60 = 33 as Other and 56 as Another.
            DefineProperty(services[i], "Next", interfaces[(i + 1) % services.Length]);
            DefineProperty(services[i], "Other", interfaces[(i * 31) % services.Length]);
            DefineProperty(services[i], "Another", interfaces[(i * 17 + 5) % services.Length]);
        }

        for (int i = 0; i < modules; i++)
        {
            DefineInstaller(code, i, interfaces, services);
        }

        // Concat puts the interfaces first, so each is finished before the class that implements
        // it. The installers were already finished in DefineInstaller.
        foreach (TypeBuilder type in interfaces.Concat(services))
        {
            type.CreateType();
        }

        using var file = new MemoryStream();
        // A persisted assembly can't be run from its builder, so it is written to memory and
        // loaded from the bytes.
        assembly.Save(file);
        return Assembly.Load(file.ToArray());
    }

    /// <summary>Called by the made up installers.</summary>
    public static void Bind(IServicesRegistry registry, Type service, Type implementation) =>
        registry.Add(service).ImplementedBy(implementation).AsSingleton();

    /// <summary>
    /// The index divided by ServicesEach gives the module: number 13 becomes
    /// MadeUp.Module2.Service13, which matches the range 12 to 17 that installer 2 binds.
    /// </summary>
    private static TypeBuilder[] Types(ModuleBuilder code, string name, TypeAttributes kind, int count) =>
        [.. Enumerable.Range(0, count).Select(i => code.DefineType($"MadeUp.Module{i / ServicesEach}.{name}{i}", kind | TypeAttributes.Public))];

    /// <summary>
    /// The body only calls the constructor of object. The parameters exist to be resolved by the
    /// container, and their values are dropped.
    /// </summary>
    private static void DefineConstructor(TypeBuilder type, Type[] needs)
    {
        ILGenerator body = type.DefineConstructor(Method, CallingConventions.Standard, needs).GetILGenerator();
        body.Emit(OpCodes.Ldarg_0);
        body.Emit(OpCodes.Call, typeof(object).GetConstructor([])!);
        body.Emit(OpCodes.Ret);
    }

    /// <summary>
    /// Builds by hand a property that has a setter and no getter: a private field, a set_ method
    /// that stores into it, and the property that ties the setter to the Inject attribute.
    /// </summary>
    private static void DefineProperty(TypeBuilder type, string name, Type service)
    {
        FieldBuilder field = type.DefineField($"<{name}>k__BackingField", service, FieldAttributes.Private);
        MethodBuilder setter = type.DefineMethod("set_" + name, Method | MethodAttributes.SpecialName, null, [service]);
        ILGenerator body = setter.GetILGenerator();
        body.Emit(OpCodes.Ldarg_0);
        body.Emit(OpCodes.Ldarg_1);
        body.Emit(OpCodes.Stfld, field);
        body.Emit(OpCodes.Ret);
        PropertyBuilder property = type.DefineProperty(name, PropertyAttributes.None, service, null);
        property.SetSetMethod(setter);
        property.SetCustomAttribute(Marker<InjectAttribute>());
    }

    private static void DefineInstaller(ModuleBuilder code, int module, TypeBuilder[] interfaces, TypeBuilder[] services)
    {
        TypeBuilder installer = code.DefineType($"MadeUp.Module{module}.Installer", TypeAttributes.Public, typeof(ModuleInstaller));
        MethodBuilder install = installer.DefineMethod(
            nameof(ModuleInstaller.Install), Method | MethodAttributes.Virtual, null, [typeof(IServicesRegistry)]);
        ILGenerator body = install.GetILGenerator();
        for (int i = module * ServicesEach; i < (module + 1) * ServicesEach; i++)
        {
            // Argument 0 is the installer itself, so the registry is argument 1. The inner loop
            // then pushes the interface and the implementation, each as a token turned into a
            // Type, in the order of Bind's parameters.
            body.Emit(OpCodes.Ldarg_1);
            foreach (TypeBuilder type in new[] { interfaces[i], services[i] })
            {
                body.Emit(OpCodes.Ldtoken, type);
                body.Emit(OpCodes.Call, typeof(Type).GetMethod(nameof(Type.GetTypeFromHandle))!);
            }

            body.Emit(OpCodes.Call, typeof(MadeUpModules).GetMethod(nameof(Bind))!);
        }

        body.Emit(OpCodes.Ret);
        ILGenerator constructor = installer.DefineConstructor(Method, CallingConventions.Standard, []).GetILGenerator();
        constructor.Emit(OpCodes.Ldarg_0);
        // The base constructor is looked up among the non-public ones only; were it made public,
        // the lookup would find nothing.
        constructor.Emit(OpCodes.Call, typeof(ModuleInstaller).GetConstructor(BindingFlags.Instance | BindingFlags.NonPublic, [])!);
        constructor.Emit(OpCodes.Ret);
        installer.CreateType();
    }

    private static CustomAttributeBuilder Marker<T>() => new(typeof(T).GetConstructor([])!, []);
}
