/*
 * Checks which of three windows on a board of 5 by 15 the CameraController picks after a move, at
 * the start and for the preview flight. The helper level stacks PART three times, adds the legend
 * and sets one camera in the middle of each part; dress lets a test change these cameras before
 * they go into the source. play makes the same swap each time, checks that the move has ended once
 * and returns the index of the window, 0 for the topmost part.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.headless;
using pellatrove.game.requirements;
using Xunit;

namespace pellatrove.game.controllers;

/// <summary>Where the window of a large board goes after a move in its first part.</summary>
public class CameraControllerTests
{
    /// <summary>
    /// The swap of 3,4 to the left turns the last row from RRBRY into RRRBY, a match of three red.
    /// The blank line at the end gives the text a closing line break, so that parts and legend can
    /// be joined.
    /// </summary>
    const string PART = """
        BGYPG
        GYPBY
        YPBGP
        BGYPG
        RRBRY

        """;

    /// <summary>
    /// Just what the one swap clears, so this goal is met after it and GREEN isn't.
    /// </summary>
    const string RED = "'type':'stone','stone':'red','count':3";
    const string GREEN = "'type':'stone','stone':'green','count':3";
    const string FISH = "'type':'fish','count':1";

    /// <param name="legend">What the board has besides plain stones.</param>
    [Theory]
    [InlineData("0,0 ice 1", 0)]
    [InlineData("0,5 ice 1", 1)]
    [InlineData("0,10 ice 1", 2)]
    [InlineData("0,10 ice 1\n0,5 ice 1", 1)]
    public void followsTheGoals(string legend, int expected) => Assert.Equal(expected, play(legend, CameraController.MODE_DEFAULT));

    /// <summary>
    /// The conditions belong to the second place. With red met and green not, AND keeps the window
    /// at 0 and OR lets it go on to 1; an empty list has nothing to wait for.
    /// </summary>
    [Theory]
    [InlineData("AND", RED, 1)]
    [InlineData("AND", RED + "; " + GREEN, 0)]
    [InlineData("OR", RED + "; " + GREEN, 1)]
    [InlineData("AND", GREEN, 0)]
    [InlineData("AND", "", 1)]
    // There is no fish, so that nobody can wait for it here or there.
    [InlineData("AND", FISH, 2)]
    public void waitsForWhatThePlaceRequires(string mode, string requirements, int expected) =>
        Assert.Equal(expected, play("0,0 ice 1", CameraController.MODE_TRIGGER, places =>
        {
            places[1].triggerMode = mode;
            places[1].requirements = requirements == "" ? [] : [.. Goals.goals(requirements).Select(requirement)];
        }));

    /// <param name="legend">Travelling stones, each with the steps that it has left.</param>
    [Theory]
    [InlineData("0,0 ice 1", 0)]
    [InlineData("0,6 motion 3\n4,11 motion 2", 2)]
    [InlineData("0,6 motion 1\n4,11 motion 2", 1)]
    public void beginsWithTheTravellerWhoIsNearestToHisAim(string legend, int expected)
    {
        using var played = level(legend, CameraController.MODE_MOTION, null);
        // Read without a swap, so this is where the level begins. With 1 step left at 0,6 against
        // 2 at 4,11 the second part wins; with 3 against 2 it is the third.
        Assert.Equal(expected, played.level.get<CameraController>().getCurrentCameraIndex());
    }

    /// <summary>Blockers that stay whatever hits them don't keep the window.</summary>
    [Theory]
    [InlineData("0,0 netLevel 3\n4,0 amberLevel 2\n0,5 ice 1")]
    [InlineData("0,0 fish 1\n0,5 ice 1")]
    [InlineData("0,0 ghost 1\n0,5 ice 1")]
    public void mayLeaveNoBlockersBehind(string legend)
    {
        using var played = level(legend, CameraController.MODE_DEFAULT, static places => places[0].destroyBlockers = true);
        played.swap("3,4", Direction.LEFT);
        Assert.Equal(1, played.level.get<CameraController>().getCurrentCameraIndex());
        Assert.Contains("explodeCombinations", played.events);
        // The area is the first window. Once the window has moved on, no blocker there may have a
        // level left, not even those that began with netLevel 3 or amberLevel 2.
        Assert.DoesNotContain(played.level.get<FieldTable>().selectStones(null, SelectType.ALL_FIELD, new Area(0, 0, 5, 5)),
            static stone => stone.getBlockersLevel() > 0);
    }

    [Theory]
    [InlineData("012", "012")]
    [InlineData("0101", "01")]
    [InlineData("20101", "201")]
    public void aFlightShowsNothingTwice(string places, string flight)
    {
        using var played = level("0,0 ice 1", CameraController.MODE_DEFAULT, all =>
        {
            // The old places are copied before the list is cleared, since the new order is picked
            // from them: the sign '2' gives index 2. Each pick becomes a new CameraItem, so a
            // repeated place is equal only by its position, not the same object.
            List<CameraItem> parts = [.. all];
            all.Clear();
            all.AddRange(places.Select(part => new CameraItem(parts[part - '0'].posX, parts[part - '0'].posY)));
        });
        // The cameras stand in the rows 2, 7 and 12, so dividing by 5 gives back 0, 1 and 2.
        Assert.Equal(flight, string.Concat(
            played.level.get<CameraController>().getPreviewCamerasList().Select(static place => place.posY / 5)));
    }

    static int play(string legend, string mode, System.Action<List<CameraItem>>? dress = null)
    {
        using var played = level(legend, mode, dress);
        played.swap("3,4", Direction.LEFT);
        // A second end of the move would fail here as well as a missing one.
        Assert.Single(played.events, static type => type == "moveEnd 0");
        return played.level.get<CameraController>().getCurrentCameraIndex();
    }

    static PlayedLevel level(string legend, string mode, System.Action<List<CameraItem>>? dress) => new("RGB", "9, red 50", source =>
    {
        var board = BoardText.read(PART + PART + PART + legend);
        board.levelSize = new LevelSizeDataSource(5, 15, 5, 5);
        // Each part covers five rows, so ice at 0,5 lies in the window of index 1 and ice at 0,10
        // in that of index 2.
        List<CameraItem> places = [new(2, 2), new(2, 7), new(2, 12)];
        dress?.Invoke(places);
        // Takes the place of the small picture RGB that PlayedLevel was given.
        source.levelSource = new LevelSource(board);
        // Keeps the first goal and adds nine ice, more than the one or two that the legends lay
        // down, so the swap can't complete the level.
        source.requirements = [source.requirements[0], .. Goals.goals("'type':'ice','count':9")];
        source.cameras = new CamerasDataSource(mode, true, null, places);
    });

    /// <summary>
    /// Only a fish goal is checked for whether it can be met at all; red and green are simply
    /// waited for.
    /// </summary>
    static CameraRequirement requirement(LevelRequirement goal) => new(goal) { checkFeasibility = goal.type == RequirementTypes.FISH };
}
