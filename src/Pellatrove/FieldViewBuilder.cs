using pellatrove.booster;
using pellatrove.game.controllers;
using pellatrove.graphics;
using pellatrove.graphics.fish;
using pellatrove.graphics.layers;
using pellatrove.graphics.specialDrop;

namespace pellatrove;

/// <summary>Builds the board of a level together with all that shows it.</summary>
public class FieldViewBuilder : FieldBuilder
{
    /// <summary>The views follow each other as their layers do, the lowest first.</summary>
    public override List<FieldComponent> graphicComponents() =>
    [
        .. base.graphicComponents(),
        typeof(BoosterController),
        FieldComponent.of<FieldWrapper, IFieldView>(),
        typeof(FieldItemsVisibilityController),
        FieldComponent.of<SwipeViewController, ISwipeView>(),
        typeof(CharacterController),
        FieldComponent.of<StartBoostersView, IStartBoostersView>(),
        typeof(BackgroundLayer),
        typeof(MaskLayer),
        typeof(CellsBackLayer),
        typeof(FieldBorder),
        typeof(PlatformsLayer),
        typeof(ConveyorLayer),
        typeof(ConveyorWaveLayer),
        FieldComponent.of<ConveyorsView, IConveyorsView>(),
        typeof(CellsLayer),
        typeof(IceLayer),
        typeof(PuddleLayer),
        typeof(FieldGlow),
        typeof(PlatformGlowLayer),
        typeof(InkLayer),
        typeof(PostersLayer),
        typeof(SpecialDropArrowFactory),
        typeof(SpecialDropLayer),
        typeof(RuneEscapeLayer),
        typeof(ColumnLayer),
        typeof(TeleportsLayer),
        typeof(ClimbOutLayer),
        FieldComponent.of<PlatformsView, IPlatformsView>(),
        typeof(MotionRoadLayer),
        typeof(MotionLayer),
        FieldComponent.of<StoneLayer, InteractiveStoneLayer, IStoneLayer>(),
        typeof(ClipMaskLayer),
        FieldComponent.of<SwapblockLayer, ISwapblocksView>(),
        typeof(UpPanelLayer),
        typeof(FlareLayer),
        typeof(SelectedLayer),
        FieldComponent.of<SwapAnimator, ISwapAnimator>(),
        FieldComponent.of<MotionAnimator, IMotionView>(),
        FieldComponent.of<ClimbAnimator, IClimbView>(),
        FieldComponent.of<InkAnimator, IInkView>(),
        FieldComponent.of<GhostsView, IGhostsView>(),
        typeof(HintsLayer),
        typeof(FriendHelpLayer),
        typeof(GravityHintLayaer),
        typeof(IceCreamHintLayaer),
        FieldComponent.of<HintViews, IHintViews>(),
        FieldComponent.of<ScoreLayer, IScoreLayer>(),
        FieldComponent.of<EffectsLayer, IEffectsLayer>(),
        FieldComponent.of<ExploderView, IExploderView>(),
        typeof(BonusLollipopLayer),
        typeof(SwipeAutoAnimation),
        FieldComponent.of<BossView, IBossView>(),
        typeof(MarkAnimations),
        typeof(ColorAnimations),
        typeof(MirrrorAnimations),
        typeof(WaterAnimations),
        typeof(FlowerAnimations),
        typeof(RuneAnimations),
        typeof(CraftAnimations),
        typeof(EnergyAnimations),
        typeof(IceCreamAnimations),
        typeof(ClimbOutAnimations),
        typeof(ClimbAnimations),
        typeof(SwirlAnimations),
        typeof(HornSigns),
        typeof(CursorManager),
    ];
}
