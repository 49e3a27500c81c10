namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>The cell of an item or a material, wherever one is seen. The same cell may show one after the other.</summary>
public sealed class MergeableItemView : Cell
{
    private readonly Icon typeIcon = Mark("", At.TopLeft, 40);
    private readonly Icon better = Mark("Wardrobe/better", At.TopRight, 58);
    private readonly Icon merge = Mark("Wardrobe/sew", At.TopLeft, 58);

    /// <summary>Above the level, which may be as wide as the cell.</summary>
    private readonly Label step = new("", Theme.Cell.Caption) { Anchor = At.BottomLeft, Margin = new Edges(16, 0, 0, 50), Color = Palette.Gold };

    private string levelText = "";
    private int shownLevel;

    /// <param name="clicked">Told what the cell shows.</param>
    public MergeableItemView(Action<IMergeableItem>? clicked = null)
    {
        Interactable = clicked is not null;
        Clicked += () => clicked?.Invoke(MergeableItem!);
        Attach(typeIcon);
        Attach(better);
        Attach(merge);
        Attach(step);
    }

    /// <summary>Null until <see cref="InitWith"/>.</summary>
    public IMergeableItem? MergeableItem { get; private set; }

    protected override int Appeal => IsMergePossible ? 1 : 0;

    /// <summary>The player would do well to wear it.</summary>
    public bool IsAlerted
    {
        get => better.Active;
        set => better.Active = value;
    }

    /// <summary>Something better can be made of it right now.</summary>
    public bool IsMergePossible
    {
        get => merge.Active;
        set
        {
            merge.Active = value;
            typeIcon.Active = !value && typeIcon.Picture is not null;
        }
    }

    public void InitWith(IMergeableItem item)
    {
        MergeableItem = item;
        Picture = item.Icon;
        Grade = item.Grade.GetColorIndex();
        typeIcon.Picture = item.TypeIcon;
        typeIcon.Active = typeIcon.Picture is not null && !IsMergePossible;
        step.Text = item.Grade.GetSubGradeLevel() switch { 0 => "", 1 => "+1", 2 => "+2", _ => "+3" };
        step.Active = item is IEquipmentItem;
        RefreshLevel();
    }

    /// <summary>The item has another level now.</summary>
    public void RefreshLevel()
    {
        int level = (MergeableItem as IEquipmentItem)?.Level ?? 0;
        if (level != shownLevel)
        {
            shownLevel = level;
            levelText = level == 0 ? "" : Localize.Key("equipment.lv", level);
        }

        Caption = levelText;
    }

    public void HideLevel() => Caption = "";

    private static Icon Mark(string picture, System.Numerics.Vector2 anchor, float size) =>
        new(picture, size) { Anchor = anchor, Margin = 12, Active = false };
}
