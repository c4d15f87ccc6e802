/*
 * Gives purchase tests a game, a server and a store, and lets them start the game anew as often as
 * they like. open() ends the former billing, makes a new store, boots and then builds BillingApi
 * from an injector, in this order. Sales are read from a file, not from the store object, so they
 * outlast a run.
 */
using System.IO;
using System.Text.Json.Nodes;
using GameServer;
using injection;
using pellatrove.net;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using Platform;
using vantex.events;
using Xunit;

namespace pellatrove.billing;

/// <summary>A game with a server and with a store that sells one pack of coins.</summary>
public abstract class ShopTestBase : ServerTestBase
{
    protected const string PACK = "coins_2";

    protected ShopTestBase() => shipped.Add("testStore.json", """
        [{"id":"coins_2","title":"550 coins","price":4.99,"priceText":"$4.99","currency":"USD"},
         {"id":"coins_2_oldprice","title":"550 coins","price":9.99,"priceText":"$9.99","currency":"USD","isForSale":false}]
        """);

    protected BillingApi billing { get; private set; } = null!;
    protected Dialogs dialogs { get; } = new();

    /// <summary>Starts the game and its shop. Whatever ran before is gone, as if it had been killed.</summary>
    protected void open()
    {
        // There is none before the first open(). Later the old one has to go first, or two would
        // hear the events of one purchase.
        billing?.destroy();
        // The dialogs are kept from run to run, so a wait screen left by a killed run is taken
        // down here; the opened windows stay listed.
        dialogs.setWaitScreenVisible(false);
        Host.Store = new TestStore();
        boot();
        repository.dialogManager = dialogs;
        var injector = new Injector();
        injector.MapValue<IEventDispatcher>(repository.eventDispatcher);
        injector.MapValue<DialogManager>(dialogs);
        billing = injector.instantiateUnmapped<BillingApi>();
        // Gives the store time to answer, so that billing is ready when open() returns.
        seconds(1);
    }

    /// <summary>What the store has sold.</summary>
    protected static List<JsonObject> sales => !File.Exists(TestStore.SalesFile) ? []
        : [.. JsonNode.Parse(File.ReadAllText(TestStore.SalesFile))!.AsArray().Select(static sale => sale!.AsObject())];

    public override void Dispose()
    {
        billing?.destroy();
        // Taken before the base cleans up, and checked after it, so that a failed check doesn't
        // skip the cleaning. No receipt may appear in the log.
        var (known, log) = (sales, this.log);
        base.Dispose();
        Assert.All(known, sale => Assert.DoesNotContain(sale.Text("receipt"), log));
    }

    protected sealed class Dialogs : TestDialogs
    {
        /// <summary>
        /// Keeps the last parameters for each window name, with null for a window opened without
        /// any.
        /// </summary>
        public readonly Dictionary<string, DialogWindowParams?> opened = [];

        public bool isWaiting { get; private set; }

        public override void createWindow(string name, DialogWindowParams? param = null, bool top = false) => opened[name] = param;

        public override void setWaitScreenVisible(bool visible, bool withLoader = false, bool withBackground = true) => isWaiting = visible;
    }
}
