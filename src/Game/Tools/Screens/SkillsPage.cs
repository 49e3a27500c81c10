/*
 * Lists skill cards in sections, with a card for each level in each supported language. The texts
 * of all languages are loaded once, when the page is created. Choosing a tab rebuilds the array of
 * skills for that section and sets the length of the list. The list then asks for cards by index,
 * and the index alone tells both the skill and the language.
 */
using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Cards;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The cards of all skills at all levels, by family, each with its languages one below the other.</summary>
internal sealed class SkillsPage : Component
{
    /// <summary>
    /// The position here is the index of the tab, which Show uses to find the test. Evolved types
    /// are kept out of the first two sections, so that they appear under their own.
    /// </summary>
    private static readonly (string Name, Func<SkillType, bool> Has)[] Sections =
    [
        ("Weapons", type => type is { IsWeapon: true, IsEvolution: false }),
        ("Skills", type => type is { IsActive: true, IsWeapon: false, IsEvolution: false }),
        ("Evolved", type => type.IsEvolution),
        ("Passive", type => type.IsPassive),
        ("Boosters", type => type.IsBooster),
    ];

    /// <summary>Stands for what a booster finds out in a fight.</summary>
    private const string SampleAmount = "30";

    private IReadOnlyDictionary<string, string>[] languages = [];
    private ScrollList<SkillCard> list = null!;
    private Skill[] shown = [];

    [Inject]
    private ILocalizationLoader Loader { get; set; } = null!;

    [Inject]
    private ISupportedLanguageProvider Languages { get; set; } = null!;

    protected override void OnCreated()
    {
        languages = [.. Languages.GetSupportedLanguages().Select(Loader.LoadLocalization)];
        var tabs = new SectionTabs(Array.ConvertAll(Sections, section => section.Name));
        tabs.Group.Changed += Show;
        list = new ScrollList<SkillCard>(() => new SkillCard(), ShowCard)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            CellLength = SkillCard.CardHeight,
            Spacing = 14,
        };
        Object.Attach(new Column(28)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            MaxSize = new(1080, 4000),
            Padding = new Edges(40, 40, 40, 32),
            Content = [new Header("Skills"), tabs, list],
        });
        // Fills the first section by hand. It must follow the creation of the list, which Show
        // uses.
        Show(0);
    }

    private void Show(int section)
    {
        // A type with a MaxLevel of 5 gives five skills in a row, levels 1 to 5.
        shown = [.. SkillTypes.All.Where(Sections[section].Has).SelectMany(type => Enumerable.Range(1, type.MaxLevel).Select(level => new Skill(type, level)))];
        // Every skill takes one cell for each language: 20 skills in 3 languages make 60 cells.
        list.Count = shown.Length * languages.Length;
        list.Refresh();
    }

    private void ShowCard(SkillCard card, int index)
    {
        // With 3 languages, index 7 is skill 2 (7 / 3) in language 1 (7 % 3). The languages of a
        // skill therefore stand one below the other.
        Skill skill = shown[index / languages.Length];
        IReadOnlyDictionary<string, string> texts = languages[index % languages.Length];
        card.Show(skill, TextOf(SkillTexts.NameKey(skill.Type)), TextOf(SkillTexts.DescriptionKey(skill)).Replace("{0}", SampleAmount));

        // A missing text shows its key in brackets, so that gaps in a translation stand out
        // instead of failing.
        string TextOf(string key) => texts.GetValueOrDefault(key, $"[{key}]");
    }
}
