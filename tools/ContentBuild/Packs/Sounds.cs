using System.IO;
using ContentBuild.Sound;

namespace ContentBuild.Packs;

/// <summary>All sounds, sorted into the packs that the game loads together.</summary>
sealed class Sounds
{
    readonly SoundBook _book;
    readonly PackList _packs;

    public Sounds(string root, PackList packs)
    {
        _packs = packs;
        _book = SoundBook.Read(Path.Combine(root, "sound"));
        var named = packs.Music.Concat(packs.Sounds.Values.SelectMany(static s => s)).Where(static id => id != "*");
        if (named.FirstOrDefault(id => !_book.Ids.Contains(id)) is { } id)
            throw new ContentException("packs.json", $"there is no sound {id}");
    }

    public IEnumerable<string> Ids => _book.Ids;

    public IEnumerable<Product> Products()
    {
        var named = _packs.Sounds.Values.SelectMany(static s => s).Concat(_packs.Music).ToHashSet();
        foreach (var (name, listed) in _packs.Sounds)
        {
            var ids = listed.Where(static id => id != "*").Concat(listed.Contains("*") ? _book.Ids.Except(named) : []).ToArray();
            yield return new(name, [], () => Make(Path.ChangeExtension(name, null) + "/", static r => r.ToWav(), ids))
            {
                Members = ids, Recipe = _book.Describe(ids), Maker = Makers.OfSounds,
            };
        }
        // Only they are packed: the short sounds are small, and many of them start at once.
        foreach (var id in _packs.Music)
        {
            yield return new($"sound/{id}.mp3", [], () => Make("sound/", static r => r.ToPackedWav(), id))
            {
                Recipe = _book.Describe(id), Maker = Makers.OfSounds, TakesTurns = true,
            };
        }
    }

    IEnumerable<Output> Make(string folder, Func<Rendered, byte[]> write, params string[] ids) =>
        _book.Render(ids).AsSequential().Select(r => new Output($"{Product.Folder}{folder}{r.Id}.wav", write(r)));
}
