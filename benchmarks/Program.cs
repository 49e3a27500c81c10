/*
 * Runs the benchmark named on the command line and prints its table. One dictionary holds whole
 * benchmarks, the other holds those that can be played in shares, and two loops add the names that
 * BalanceBench and TrialsBench list to both. Forms with more arguments are tried first and return
 * early; what is left must be exactly one known name, or the exit code is 2.
 */
using System.Globalization;
using Brightloom.Bench;
using Brightloom.Bench.Harness;

// Every benchmark by its name on the command line; each prints one table.
var benchmarks = new SortedDictionary<string, Action<BenchTable>>
{
    ["battle"] = BattleBench.Run,
    ["battle-kernel"] = BattleKernelBench.Run,
    ["config"] = ConfigBench.Run,
    ["entities"] = EntitiesBench.Run,
    ["evening"] = EveningBench.Run,
    ["kernel"] = KernelBench.Run,
    ["layout"] = LayoutBench.Run,
    ["ledger"] = LedgerBench.Run,
    ["night"] = NightBench.Run,
    ["physics"] = PhysicsBench.Run,
    ["saves"] = SavesBench.Run,
    ["scheduler"] = SchedulerBench.Run,
    ["skills"] = SkillsBench.Run,
    ["sounds"] = SoundsBench.Run,
    ["sprites"] = SpritesBench.Run,
    ["start"] = StartBench.Run,
};

// What AllCores starts again for a share of the work.
var shares = new Dictionary<string, Action<int, int>>
{
    ["ledger"] = LedgerBench.PlayShare,
    ["skills"] = EquipmentBench.PlayShare,
};

foreach (string balance in BalanceBench.Names)
{
    benchmarks[balance] = table => BalanceBench.Run(table, balance);
    shares[balance] = (share, of) => BalanceBench.PlayShare(balance, share, of);
}

foreach (string trials in TrialsBench.Names)
{
    benchmarks[trials] = table => TrialsBench.Run(table, trials);
    shares[trials] = (share, of) => TrialsBench.PlayShare(trials, share, of);
}

// With a folder this only prints a number, which SavesBench.Run reads back from the other process;
// both sides use the invariant culture. A plain "saves" falls through to the whole benchmark.
if (args is ["saves", var folder])
{
    Console.WriteLine(SavesBench.FirstLoad(folder).ToString(CultureInfo.InvariantCulture));
    return 0;
}

if (args is ["start", var player])
{
    StartBench.Play(player);
    return 0;
}

// "ledger 2 8" calls LedgerBench.PlayShare(2, 8). A name without shares falls through to the usage
// message.
if (args is [var name, var share, var of] && shares.TryGetValue(name, out Action<int, int>? playShare))
{
    playShare(int.Parse(share, CultureInfo.InvariantCulture), int.Parse(of, CultureInfo.InvariantCulture));
    return 0;
}

if (args.Length != 1 || !benchmarks.TryGetValue(args[0], out Action<BenchTable>? run))
{
    Console.Error.WriteLine($"Which benchmark? ./bench followed by one of: {string.Join(", ", benchmarks.Keys)}");
    return 2;
}

var table = new BenchTable();
run(table);
table.Print();
return 0;
