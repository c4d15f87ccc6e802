/*
 * Lists friends in a grid where the player can search, filter and choose them. initialize loads
 * them into _cacheList, wires the controls and opens a tab. After that, a change of tab, search
 * text or layout goes through socialUsersUpdate to search, which filters _cacheList and has
 * updateTiles build new tiles. The choice is held by the tiles, so a rebuild loses it; callers
 * then apply the select-all box again or clear it. Sending starts from getListSelected, which
 * reads the tiles.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui.components.scroll;
using pellatrove.ui.components.textInput;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.friendsListDialog;

/// <summary>Lets the player choose friends, and sends them an invitation, a life, or a request for one.</summary>
public partial class FriendsListDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_NAME_UNIVERSAL = "inviteFriendsDialog.json";
    public const string TEMPLATE_NAME_PORTRAIT = "inviteFriendsDialog_portrait.json";
    public const string TRANSLATION_DOMAIN = "friendsListDialog";
    public const int TAB_IN_GAME = 0, TAB_ALL = 1;
    public const int COLS = 4, COLS_PORTRAIT = 3;

    const int MOST_FRIENDS = 500;
    const float ABOVE = 15, SPRING = 0.15f;

    [Element("PopupCanvas.tfTitle")] protected TextField _txtTitle;
    [Element("PopupCanvas.tfSearchInput")] protected TextField _txtSearchInput;
    [Element("PopupCanvas.AllFriendsBg")] protected DisplayObject? _allFriendsBg;
    [Element("PopupCanvas.GameFriendsBg")] protected DisplayObject? _gameFriendsBg;
    [Element("PopupCanvas.ButtonAllFriends")] protected UIButton? _cmdAllFriends;
    [Element("PopupCanvas.ButtonGameFriends")] protected UIButton? _cmdGameFriends;
    [Element("PopupCanvas.ContainerInvite")] protected UIGridScrollController _scrollController;
    [Element("PopupCanvas.ButtonSend")] protected UIButton _cmdSend;
    [Element("PopupCanvas.tfShare")] protected TextField? _lblShare;
    [Element("PopupCanvas.CheckboxShare")] protected UICheckBox? _chkSelectAll;

    protected readonly ISocialApi _social = SocialApi.getInstance();
    /// <summary>
    /// Decides how choosing works: if true, the select-all box follows the tiles; if false,
    /// _lastSelectedItem keeps the choice to one friend.
    /// </summary>
    protected readonly bool _isAllowedMultiselect;
    protected readonly TemplateData _templateMobilePortrait;
    protected readonly ScrollElementsPool _friendsListItemsPool = new();

    /// <summary>The friends who can still be chosen.</summary>
    protected List<SocialUser> _cacheList = [];

    /// <summary>Who has got something since the dialog was opened isn't shown again.</summary>
    protected readonly HashSet<string?> _sentUsersIds = [];

    protected readonly List<FriendsListItemAbstract> _tiles = [];

    /// <summary>The one chosen friend, where there can't be more.</summary>
    protected FriendsListItemAbstract? _lastSelectedItem;

    protected int _currentTabId;
    /// <summary>
    /// The default text stands in the input field itself as a hint, so search has to treat it as no
    /// text.
    /// </summary>
    protected string _defaultSearchText = "", _searchText = "";
    protected TextInputWrapper? _textInputWrapper;
    protected int _currentCols;

    /// <summary>Between two friends.</summary>
    protected int _currentHeightOffset, _currentWidthOffset;

    /// <summary>
    /// onTemplateChanged may rebuild the list only after initialize has filled it.
    /// </summary>
    protected bool _initialized;

    public FriendsListDialog()
    {
        // Kept in a field because setTemplateParams recognises portrait by comparing the current
        // template with this very object.
        _templateMobilePortrait = layout(templateNamePortrait());
        _isAllowedMultiselect = _social.isAllowedMultiUserRequests();
        _analyticsKey = "FriendsListDialog";
        useLayout(templateNameLandscape());
    }

    /// <summary>
    /// The window must be opened with FriendsListParams; another type fails at the cast on first
    /// use.
    /// </summary>
    protected FriendsListParams _dialogParams => (FriendsListParams)_params!;

    public virtual string templateNameLandscape() => TEMPLATE_NAME_UNIVERSAL;
    public virtual string templateNamePortrait() => TEMPLATE_NAME_PORTRAIT;
    public override TemplateData? getTemplateMobilePortrait() => _templateMobilePortrait;

    public override void initialize()
    {
        // The number of columns has to be known before setCurrentTab builds the grid.
        setTemplateParams();
        _cacheList = _social.getAllFriendsInfo(MOST_FRIENDS);
        // Done before the tab is opened, so that the given friends can have tiles by the time
        // selectAtFirst looks for them.
        if (_dialogParams.select is { } select) bringUsersToTop(select, _cacheList);

        _scrollController.disableHorisontalScroll();
        _scrollController.setOffset(0, ABOVE, 0, 0);
        _scrollController.ignoreWheelToggleEnableEvents = true;
        _scrollController.hasClipRect = true;
        _scrollController.setSpringDirections(0, 0, SPRING, SPRING);

        _txtTitle.text = text("txtTitle");
        _cmdSend.label = text("btnSelect");
        _cmdGameFriends?.label = text("btnSlot1");
        _cmdAllFriends?.label = text("btnSlot2");
        _lblShare?.text = text("txtSelectAll");
        _txtSearchInput.text = _defaultSearchText = text("txtSearch");
        // The box is hidden and never ticked where only one friend can be chosen, so
        // selectAllAgain does nothing there.
        if (!_isAllowedMultiselect) hide(_chkSelectAll, _lblShare);

        _cmdSend.addEventListener(Event.TRIGGERED, onSendClick);
        _cmdAllFriends?.addEventListener(Event.TRIGGERED, onTabAllFriendsClick);
        _cmdGameFriends?.addEventListener(Event.TRIGGERED, onTabGameFriendsClick);
        _chkSelectAll?.addEventListener(Event.TRIGGERED, onSelectAllClicked);
        _textInputWrapper = new TextInputWrapper(_txtSearchInput, _defaultSearchText, textInput_inputChangeCallback) { hasOneLine = true };
        _textInputWrapper.activate();

        // Without a request, a gift or a reference all friends are listed; with any of these, only
        // those who are in the game.
        setCurrentTab(_dialogParams is { requestId: null, giftId: null, @ref: null } ? TAB_ALL : TAB_IN_GAME);
        // Needs the tiles that setCurrentTab has just built.
        selectAtFirst();
        CategoryInterface.buttonClickDialog("open");
        _initialized = true;
    }

    /// <summary>
    /// A template other than the portrait one counts as landscape and gets four columns.
    /// </summary>
    public virtual void setTemplateParams() => _currentCols = _currentTemplate == _templateMobilePortrait ? COLS_PORTRAIT : COLS;

    /// <summary>Strangers among them come into the list, too.</summary>
    public virtual void bringUsersToTop(List<SocialUser> source, List<SocialUser> destination)
    {
        foreach (var user in source)
        {
            // Removing first avoids listing a friend twice. Each one goes to the very front, so
            // the order is turned round: A, B in the source ends as B, A at the top.
            destination.Remove(user);
            destination.Insert(0, user);
        }
    }

    // Who is listed

    public virtual void onTabAllFriendsClick(Event @event) => setCurrentTab(TAB_ALL);
    public virtual void onTabGameFriendsClick(Event @event) => setCurrentTab(TAB_IN_GAME);

    public virtual void setCurrentTab(int tab)
    {
        _currentTabId = tab;
        _allFriendsBg?.visible = tab == TAB_ALL;
        _gameFriendsBg?.visible = tab == TAB_IN_GAME;
        // The tab is stored first, because the filter reads _currentTabId. The box is applied
        // last, to the new tiles.
        socialUsersUpdate();
        selectAllAgain();
    }

    public virtual void textInput_inputChangeCallback()
    {
        var text = _txtSearchInput.text ?? "";
        // An emptied field gets the hint back, while the local text stays "" and so lists
        // everybody.
        if (text == "") _txtSearchInput.text = _defaultSearchText;
        // A callback without a change is ignored; rebuilding would throw away the player's choice
        // for nothing.
        if (text == _searchText) return;

        _searchText = text;
        socialUsersUpdate();
        chooseNobody();
    }

    public virtual void socialUsersUpdate() => search(_searchText);

    /// <param name="text">A part of the name.</param>
    public virtual void search(string? text)
    {
        // The hint, null and "" all become "", which is contained in each name and so filters
        // nobody.
        var name = text == _defaultSearchText ? "" : (text ?? "").ToLowerInvariant();
        // First and last name are joined by a space and compared without regard to case, so "ann
        // l" finds Ann Lee. Friends of the other tab and those already served are left out.
        updateTiles([.. _cacheList.Where(friend => _searchCheckMatchUserAndCurrentTab(friend) && !_sentUsersIds.Contains(friend.userId)
            && $"{friend.firstName} {friend.lastName}".ToLowerInvariant().Contains(name))]);
    }

    public virtual bool _searchCheckMatchUserAndCurrentTab(SocialUser friend) => _currentTabId == TAB_ALL || friend.inGame;

    /// <summary>All are as large as the first one.</summary>
    public virtual void updateTiles(List<SocialUser> friends)
    {
        removeTiles();
        var (width, height) = (0, 0);
        foreach (var friend in friends)
        {
            var tile = new FriendsListItemAbstract(friend, friendItem_selectChangeHandler, _friendsListItemsPool);
            // A height of 0 means that nothing has been measured yet. Normally only the first tile
            // creates its item here; the others just take over its size, which saves creating up
            // to 500 items at once.
            if (height == 0)
            {
                var item = tile.getOrCreateFriendsListItem();
                (width, height) = (getTileWidth(item), getTileHeight(item));
            }
            tile.setTileSize(width, height);
            tile.addTouchableTransparentQuad(width, height);
            _tiles.Add(tile);
            _scrollController.addItem(tile);
        }
        _scrollController.setMaxPerRow(_currentCols);
        // A new list starts at the top, wherever the old one had been scrolled to.
        _scrollController.setPosition(0, 0, false);
    }

    public virtual void removeTiles()
    {
        _tiles.Clear();
        // The old tile is no longer listed and must not be unselected later in place of a new one.
        _lastSelectedItem = null;
        _scrollController.removeContent();
    }

    public virtual int getTileWidth(FriendsListItem item) => (int)item.width + _currentWidthOffset;
    public virtual int getTileHeight(FriendsListItem item) => (int)item.height + _currentHeightOffset;

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        if (!_initialized) return;

        setTemplateParams();
        // The new number of columns takes effect only when the tiles are rebuilt. Friends chosen
        // singly are lost by this; a ticked box is applied again.
        socialUsersUpdate();
        selectAllAgain();
    }

    // Who is chosen

    void selectAtFirst()
    {
        // Friends named by the caller come first, then everybody if the box exists and many are
        // allowed, and otherwise just the first in the list.
        if (_dialogParams.select is { } select)
        {
            selectUsers(select);
        }
        else if (_isAllowedMultiselect && _chkSelectAll != null)
        {
            _chkSelectAll.@checked = true;
            selectAllAgain();
        }
        else
        {
            selectTheFirstItem();
        }
    }

    public virtual void selectUsers(List<SocialUser> select)
    {
        // Only friends with a tile can be chosen: one who is hidden by the current tab stays
        // unchosen even if he was asked for.
        foreach (var tile in _tiles.Where(tile => select.Contains(tile.user))) tile.setSelected(true);
    }

    public virtual void selectTheFirstItem()
    {
        // Stored before it is selected, so the handler, if it is called, doesn't take it for a
        // change of friend. An empty list leaves null and nobody chosen.
        _lastSelectedItem = _tiles.FirstOrDefault();
        _lastSelectedItem?.setSelected(true);
    }

    public virtual void onSelectAllClicked(Event? @event)
    {
        // The box exists here: the call comes from its own event or from selectAllAgain, which has
        // checked it.
        foreach (var tile in _tiles) tile.setSelected(_chkSelectAll!.@checked);
    }

    public virtual void friendItem_selectChangeHandler(FriendsListItem item)
    {
        if (_isAllowedMultiselect)
        {
            // The box is ticked only while all listed friends are chosen; unticking one of ten
            // clears it and leaves the other nine.
            _chkSelectAll?.@checked = _tiles.TrueForAll(static tile => tile.getSelected());
            return;
        }
        var chosen = _tiles.Find(tile => tile.realItem == item);
        // With A chosen, ticking B unselects A and stores B. Unticking B finds the same tile, so
        // nothing else is unselected, and null is stored: nobody is chosen then.
        if (chosen != _lastSelectedItem) _lastSelectedItem?.setSelected(false);
        _lastSelectedItem = chosen?.getSelected() == true ? chosen : null;
    }

    /// <summary>
    /// Covers the tiles now listed, so a friend filtered out by the search or the tab isn't sent
    /// anything.
    /// </summary>
    public virtual List<SocialUser> getListSelected() => _tiles.FindAll(static tile => tile.getSelected()).ConvertAll(static tile => tile.user);

    void selectAllAgain()
    {
        // Also false when the template has no such box, so this can be called after any rebuild.
        if (_chkSelectAll is { @checked: true }) onSelectAllClicked(null);
    }

    /// <summary>The list is new, so nobody in it is chosen.</summary>
    void chooseNobody() => _chkSelectAll?.@checked = false;

    // The end

    public override void dispose()
    {
        _textInputWrapper?.dispose();
        // GiftHelper outlives the dialog and would otherwise still call it when an answer comes
        // late.
        stopListening();
        base.dispose();
        // The tiles were built with this pool, so it goes only after the base has disposed of the
        // dialog.
        _friendsListItemsPool.dispose();
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);

    static void hide(params DisplayObject?[] elements)
    {
        foreach (var element in elements) element?.visible = false;
    }
}
