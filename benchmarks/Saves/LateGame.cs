/*
 * Registers made-up services that together fill a large save. Install adds one Inventory and fifty
 * closed forms of Progress, each with another class of the core library as its type argument, so
 * that each is a service type of its own. Every service supplies a filled initial save, keeps what
 * Deserialize hands it and gives that back in Serialize.
 */
using Brightloom.Engine.Maths;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;

[assembly: KeystaveModuleId("bench.saves", typeof(Brightloom.Bench.Saves.LateGame))]

namespace Brightloom.Bench.Saves;

/// <summary>The save of somebody who has played for a year: 5,000 items and 50 further services with a bit of everything.</summary>
public sealed class LateGame : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ISaveable>().ImplementedBy<Inventory>().AsSingleton();
        // Generic classes are left out, because an open one as argument would give a Progress that
        // can't be instantiated.
        IEnumerable<Type> tags = typeof(object).Assembly.GetExportedTypes().Where(type => type is { IsClass: true, IsGenericType: false });
        // The tag's name becomes the Name of the save component, so classes that share a name
        // across namespaces may appear only once.
        foreach (Type tag in tags.DistinctBy(tag => tag.Name).Take(50))
        {
            services.Add<ISaveable>().ImplementedBy(typeof(Progress<>).MakeGenericType(tag)).AsSingleton();
        }
    }

    public sealed class InventorySaveData : SaveComponent
    {
        public override string Name => "Inventory";

        public List<string> Items { get; set; } = [];
    }

    public sealed class Inventory : Saveable<InventorySaveData>
    {
        private static readonly string[] Grades = ["norm", "good", "rare", "exc", "epic", "leg"];
        private static readonly string[] Kinds = ["wp", "ar", "nl", "bt", "gl", "sh"];

        private List<string> items = [];

        protected override InventorySaveData PrepareInitialSave()
        {
            // The fixed seed makes each initial save hold the same items.
            var random = new Rng(5000);
            // Upper bounds are exclusive, so six grades and kinds fit NextInt(0, 6), and the
            // numbers run from 1 to 12 and 1 to 60. An item looks like "rare.bt.007_42".
            string Item() => $"{Grades[random.NextInt(0, 6)]}.{Kinds[random.NextInt(0, 6)]}.{random.NextInt(1, 13):000}_{random.NextInt(1, 61)}";
            return new InventorySaveData { Items = [.. Enumerable.Range(0, 5000).Select(_ => Item())] };
        }

        /// <summary>
        /// The list itself is passed on, not a copy, so the save data and the service share it.
        /// </summary>
        protected override InventorySaveData Serialize() => new() { Items = items };

        protected override void Deserialize(InventorySaveData save, DateTime lastSaveTime) => items = save.Items;
    }

    public sealed class ProgressSaveData<T> : SaveComponent
    {
        /// <summary>
        /// T holds no data and only supplies this name: with string as T it is "String".
        /// </summary>
        public override string Name => typeof(T).Name;

        public int Level { get; set; }

        public float Seconds { get; set; }

        public bool IsClaimed { get; set; }

        public DateTime LastClaim { get; set; }

        public DayOfWeek Day { get; set; }

        public List<Entry> Entries { get; set; } = [];

        public sealed class Entry
        {
            public string Id { get; set; } = "";

            public int Amount { get; set; }
        }
    }

    public sealed class Progress<T> : Saveable<ProgressSaveData<T>>
    {
        private ProgressSaveData<T> state = new();

        protected override ProgressSaveData<T> PrepareInitialSave() => new()
        {
            Level = 17,
            Seconds = 123.5f,
            LastClaim = DateTime.UnixEpoch,
            Entries = [.. Enumerable.Range(0, 12).Select(i => new ProgressSaveData<T>.Entry { Id = "entry." + i, Amount = i * 100 })],
        };

        protected override ProgressSaveData<T> Serialize() => state;

        protected override void Deserialize(ProgressSaveData<T> save, DateTime lastSaveTime) => state = save;
    }
}
