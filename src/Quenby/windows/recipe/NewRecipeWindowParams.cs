using pellatrove.domain.cookbook;
using pellatrove.windows.dialogManager;

namespace quenby.windows.recipe;

/// <summary>For the dialog that shows a recipe which the player has just won.</summary>
public record NewRecipeWindowParams(CookBookRecipeItem recipe) : DialogWindowParams;
