using System.Text;

namespace quorlin.text;

/// <summary>Arabic letters look different at a word's start, in it, at its end and alone. This chooses their forms.</summary>
public static class ArabicLetters
{
    const char LAM = '\u0644';
    const char TATWEEL = '\u0640';

    /// <summary>A letter's forms follow each other: alone, end, start, middle. Many lack the last two.</summary>
    static readonly Dictionary<char, (char first, int count)> _forms = [];

    /// <summary>What lam becomes with the alef that follows it: alone, and one further at a word's end.</summary>
    static readonly Dictionary<char, char> _lamAlefs = new()
    {
        ['\u0622'] = '\ufef5', ['\u0623'] = '\ufef7', ['\u0625'] = '\ufef9', ['\u0627'] = '\ufefb',
    };

    static ArabicLetters()
    {
        addForms('\u0621', '\ufe80', "12222424244444222244444444");
        addForms('\u0641', '\ufed1', "4444444224");
        // Further letters of Persian and Urdu.
        (char letter, char first, string count)[] others =
        [
            ('\u0671', '\ufb50', "2"), ('\u0679', '\ufb66', "4"), ('\u067e', '\ufb56', "4"), ('\u0686', '\ufb7a', "4"),
            ('\u0688', '\ufb88', "2"), ('\u0691', '\ufb8c', "2"), ('\u0698', '\ufb8a', "2"), ('\u06a9', '\ufb8e', "4"),
            ('\u06af', '\ufb92', "4"), ('\u06ba', '\ufb9e', "2"), ('\u06be', '\ufbaa', "4"), ('\u06c0', '\ufba4', "2"),
            ('\u06c1', '\ufba6', "4"), ('\u06cc', '\ufbfc', "4"), ('\u06d2', '\ufbae', "22"),
        ];
        foreach (var (letter, first, count) in others)
            addForms(letter, first, count);
    }

    /// <summary>The text in the same order, each letter in its form.</summary>
    public static string join(string text)
    {
        var joined = new StringBuilder(text.Length);
        var before = '\0';
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i];
            if (isMark(letter))
            {
                joined.Append(letter);
                continue;
            }
            var next = nextLetter(text, i);
            var form = joinsOn(before) && joinsBack(letter) ? 1 : 0;
            if (letter == LAM && next < text.Length && _lamAlefs.TryGetValue(text[next], out var lamAlef))
            {
                joined.Append((char)(lamAlef + form)).Append(text, i + 1, next - i - 1);
                before = text[next];
                i = next;
                continue;
            }
            if (joinsOn(letter) && next < text.Length && joinsBack(text[next]))
                form += 2;
            joined.Append(_forms.TryGetValue(letter, out var forms) ? (char)(forms.first + form) : letter);
            before = letter;
        }
        return joined.ToString();
    }

    /// <summary>Signs for vowels and the like, which don't part the letters between which they stand.</summary>
    public static bool isMark(char code) => code is (>= '\u064b' and <= '\u065f') or '\u0670' or (>= '\u06d6' and <= '\u06ed');

    static bool joinsOn(char letter) => letter == TATWEEL || _forms.TryGetValue(letter, out var forms) && forms.count == 4;

    static bool joinsBack(char letter) => letter == TATWEEL || _forms.TryGetValue(letter, out var forms) && forms.count > 1;

    static int nextLetter(string text, int i)
    {
        do
            i++;
        while (i < text.Length && isMark(text[i]));
        return i;
    }

    /// <param name="counts">How many forms each of the letters has.</param>
    static void addForms(char letter, char first, string counts)
    {
        foreach (var digit in counts)
        {
            _forms[letter++] = (first, digit - '0');
            first += (char)(digit - '0');
        }
    }
}
