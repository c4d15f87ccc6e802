using pellatrove.misc;

namespace pellatrove.domain.cookbook;

/// <summary>The recipes that levels bring, page by page.</summary>
public class CookBookConfig
{
    public CookBookConfig(List<object?>? data = null)
    {
        if (data != null) parseData(data);
        ArrayUtils.sortFunc(listData, recipeSorter);
    }

    public virtual List<CookBookRecipeItem> listData { get; } = [];

    /// <summary>The level that brings the first one; a level beyond all when there are no recipes.</summary>
    public virtual int firstRecipeLevel => listData.Select(static recipe => recipe.level).DefaultIfEmpty(int.MaxValue).Min();

    public virtual CookBookRecipeItem? findByPage(int page) => listData.Find(recipe => recipe.page == page);

    public virtual int recipeSorter(CookBookRecipeItem a, CookBookRecipeItem b) => a.page.CompareTo(b.page);

    public virtual void parseData(List<object?> data)
    {
        foreach (var element in data)
        {
            var recipe = new CookBookRecipeItem();
            recipe.parse(ConfigValues.record(element));
            listData.Add(recipe);
        }
    }

    /// <summary>Adds recipes to try the book out.</summary>
    public virtual void createFakeData()
    {
        for (var i = 0; i < 30; i++)
            listData.Add(new CookBookRecipeItem
            {
                level = i + 1,
                page = i + 1,
                name = $"name_{i}",
                recipe = $"recipe_{i}",
                ingredients = $"ingredients_{i}",
            });
    }
}
