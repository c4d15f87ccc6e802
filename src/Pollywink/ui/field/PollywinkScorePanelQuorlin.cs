using System.Globalization;
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using quorlin.text;
using vantex.geom;

namespace pollywink.ui.field;

/// <summary>Shows moves, score and stars, and beside the stars how far friends have come.</summary>
public class PollywinkScorePanelQuorlin : UIElement, IScorePanel, IMovesPanel
{
    public const double TIME_DROP_DOWN = 1.0, UP_SCORE_VALUE_DELAY = 0.6;

    /// <summary>The length of the bar as it was drawn. The others are shares of it.</summary>
    public const double PROGRESS_BAR_FULL = 207.1;

    public const double PROGRESS_BAR_EMPTY = 22 / PROGRESS_BAR_FULL;
    public const double PROGRESS_BAR_BRONZE = 76.75 / PROGRESS_BAR_FULL;
    public const double PROGRESS_BAR_SILVER = 118.15 / PROGRESS_BAR_FULL;
    public const double PROGRESS_BAR_GOLD = 159.6 / PROGRESS_BAR_FULL;

    /// <summary>The bar is full at so many times the score of the last star.</summary>
    const int FULL = 10;

    const string BAR = "LevelProgressBar";
    const float FRIEND_SIZE = 33, PLAYER_SIZE = 45, PULSE = 1.2f;

    [Injected] protected LevelCounter _counter;

    [Element("ScoreText.tfScore")] protected TextField _tfScore;
    [Element("ScoreText")] protected DisplayObjectContainer _scoreContainer;
    [Element("tfScoreTitle")] protected TextField _tfScoreTitle;
    [Element("MovesText.tfMoves")] protected TextField _tfMoves;
    [Element("tfMovesTitle")] protected TextField _tfMovesTitle;
    [Element("MovesText")] protected DisplayObjectContainer _movesContainer;
    [Element("tfLevel")] protected TextField _tfLevel;
    [Element("ProgressBar")] protected UIProgressBar _progressBar;
    [Element("StarProgress_1")] protected PollywinkProgressStar _star1;
    [Element("StarProgress_2")] protected PollywinkProgressStar _star2;
    [Element("StarProgress_3")] protected PollywinkProgressStar _star3;
    [Element("AvatarPlayer")] protected DisplayObjectContainer _avatarPlayer;
    [Element("AvatarPlayer.ContainerAvatar")] protected DisplayObjectContainer _avatarContainer;
    [Element("AvatarPlayer.AvatarPlayerBg")] protected DisplayObject _avatarPlayerBg;
    [Element("AvatarFriend_1")] protected DisplayObjectContainer _avatarFriend1;
    [Element("AvatarFriend_2")] protected DisplayObjectContainer _avatarFriend2;
    [Element("AvatarFriend_3")] protected DisplayObjectContainer _avatarFriend3;

    /// <summary>The score that is shown, and the one to which it rises.</summary>
    protected int _curScore, _oldScore;

    protected StarsDataSource? _starsData;

    public virtual int maxScores { get => 0; set { } }
    public virtual int maxFriendScore { get => 0; set { } }
    public virtual IScoreAvatarController? avatarController => null;
    public virtual DisplayObject? txtMovesContainer => _movesContainer;
    public virtual TextField? txtMoves => _tfMoves;
    public virtual TextField? txtMovesLabel => _tfMovesTitle;

    /// <summary>The shown score on its way to the new one.</summary>
    public virtual float scoreTweener
    {
        get => _curScore;
        set => showScore((int)value);
    }

    DisplayObjectContainer[] friendSlots => [_avatarFriend1, _avatarFriend2, _avatarFriend3];

    double shownFactor => _starsData == null ? PROGRESS_BAR_EMPTY : getScoresFactor(_curScore);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        onLangChanged();
        foreach (var avatar in (DisplayObjectContainer[])[_avatarPlayer, .. friendSlots]) avatar.visible = false;
        resetPanel();
    }

    public override void onLangChanged()
    {
        _tfMovesTitle.text = capitals("gameStartDialog_requirements", "movesTitle");
        _tfScoreTitle.text = capitals("gameWinDialog", "txtDoneMessage");
        _tfLevel.text = capitals("requirementsPanel", "txtLevel", UserLevel.idToName(Repository.getInstance().currentLevel));
    }

    /// <summary>The layout has drawn the bar at its full length again.</summary>
    public override void onTemplateChanged()
    {
        _progressBar.setBarName(BAR);
        if (_starsData != null) _progressBar.setProgress(getScoresFactor(_oldScore), false);
        updateAvatarPlayerProgress();
    }

    public override void dispose()
    {
        if (_destroyed) return;

        TweenLite.killTweensOf(this);
        TweenLite.killTweensOf(_scoreContainer);
        base.dispose();
    }

    // Moves

    public virtual void updateMovesCount()
    {
        if (_counter.mode != LevelCounter.MODE_MOVES) return;

        _tfMoves.text = _counter.movesLeft.ToString(CultureInfo.InvariantCulture);
    }

    public virtual Point getStarTargetPoint() => _movesContainer.localToGlobal(new Point(0, 0));

    // Score

    public virtual void setMedalScores(StarsDataSource data) => _starsData = data;

    public virtual void updateCounter() => setScore(_counter.getValue(LevelCounter.SCORES));

    public virtual void resetPanel()
    {
        showScore(0);
        _progressBar.setProgress(PROGRESS_BAR_EMPTY, false);
        _tfMoves.text = "0";
        foreach (var star in new[] { _star1, _star2, _star3 }) star.hide();
    }

    public virtual void setScore(int newScore)
    {
        if (newScore == _oldScore) return;

        TweenLite.killTweensOf(this);
        TweenLite.killTweensOf(_scoreContainer);
        TweenLite.to(this, (float)UP_SCORE_VALUE_DELAY, new TweenLiteVars().prop("scoreTweener", newScore));
        TweenLite.to(_scoreContainer, (float)UP_SCORE_VALUE_DELAY,
            new TweenLiteVars().scale(PULSE).ease(Back.easeOut).onComplete(completeScale));
        _oldScore = newScore;
    }

    public virtual void completeScale() =>
        TweenLite.to(_scoreContainer, (float)UP_SCORE_VALUE_DELAY * 0.7f, new TweenLiteVars().scale(1).ease(Back.easeOut));

    /// <summary>How far the bar reaches with this score, as a share of its length.</summary>
    public virtual double getScoresFactor(int score)
    {
        var (bronze, silver, gold) = (_starsData!.bronze, _starsData.silver, _starsData.gold);
        if (score >= gold) return Math.Min(1, between(PROGRESS_BAR_GOLD, 1, gold, FULL * gold, score));
        if (score >= silver) return between(PROGRESS_BAR_SILVER, PROGRESS_BAR_GOLD, silver, gold, score);
        return score >= bronze
            ? between(PROGRESS_BAR_BRONZE, PROGRESS_BAR_SILVER, bronze, silver, score)
            : between(PROGRESS_BAR_EMPTY, PROGRESS_BAR_BRONZE, 0, bronze, score);
    }

    public virtual void updateStars(int score)
    {
        if (score >= _starsData!.bronze) _star1.show();
        if (score >= _starsData.silver) _star2.show();
        if (score >= _starsData.gold) _star3.show();
    }

    // Friends

    public virtual void updateFriendScore(List<FriendTopData>? friends)
    {
        var players = (friends ?? []).Where(static friend => !friend.notInGame && friend.scores != 0 && profileOf(friend) != null);
        foreach (var (slot, friend) in friendSlots.Zip(players))
        {
            slot.visible = true;
            place(slot, slot.getChildByName("AvatarFriendBg")!, getScoresFactor(friend.scores));
            photo((DisplayObjectContainer)slot.getChildByName("ContainerAvatar")!, profileOf(friend)!.photo, FRIEND_SIZE);
        }
        photo(_avatarContainer, Repository.getInstance().socialUser?.photo, PLAYER_SIZE);
        updateAvatarPlayerProgress();
        _avatarPlayer.visible = true;
    }

    static SocialUser? profileOf(FriendTopData friend) => SocialApi.getInstance().getFriendInfo(friend.socialId);

    public virtual void updateAvatarPlayerProgress() => place(_avatarPlayer, _avatarPlayerBg, shownFactor);

    void place(DisplayObject avatar, DisplayObject frame, double factor) =>
        avatar.x = (float)(_progressBar.x + _progressBar.startPos + _progressBar.maxSize * factor - frame.width / 2);

    void showScore(int score)
    {
        _curScore = score;
        _tfScore.text = score.ToString(CultureInfo.InvariantCulture);
        if (_starsData != null)
        {
            _progressBar.setProgress(getScoresFactor(score), false);
            updateStars(score);
        }
        updateAvatarPlayerProgress();
    }

    static void photo(DisplayObjectContainer container, string? url, float size)
    {
        container.removeChildren(dispose: true);
        container.addChild(new AvatarLoader(url, size, size));
    }

    static double between(double from, double to, int least, int most, int score) =>
        most == least ? to : from + (to - from) * (score - least) / (most - least);

    static string capitals(string domain, string id, params object?[] values) =>
        T.capitals(T.domainText(domain, id, values));
}
