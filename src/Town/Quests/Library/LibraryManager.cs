namespace Quests;

public enum LibraryTabs
{
    None,
    History,
    Citizens,
    Tales,
}

/// <summary>What the library holds: stories to read, and the comics of the chapters.</summary>
public sealed class LibraryManager : DataAsset
{
    public enum LibraryItemTypes
    {
        None,
        Comics,
        Story,
    }

    public enum LibraryItemIcons
    {
        None,
        Comics,
        Book,
        Scroll,

        /// <summary>The portrait of whom it is about.</summary>
        Character,
    }

    public enum LibraryStoryCharacterSide
    {
        /// <summary>Nobody says it: it is told.</summary>
        None,
        Left,
        Right,
    }

    /// <summary>An entry. Titles and descriptions are terms.</summary>
    public sealed class LibraryItem
    {
        public string Title { get; set; } = "";
        public string Description { get; set; } = "";
        public LibraryTabs Tab { get; set; }
        public LibraryItemTypes Type { get; set; }
        public LibraryItemIcons Icon { get; set; }
        public CitizenName Citizen { get; set; } = CitizenName.None;

        /// <summary>The chapter whose comics it opens, or the story.</summary>
        public string ComicsId { get; set; } = "";
        public string StoryId { get; set; } = "";
    }

    public sealed class LibraryStory
    {
        public string Id { get; set; } = "";
        public string Title { get; set; } = "";
        public List<LibraryStoryLine> Lines { get; set; } = [];
    }

    public sealed class LibraryStoryLine
    {
        public LibraryStoryCharacterSide Side { get; set; }
        public CitizenName Character { get; set; } = CitizenName.None;
        public string Text { get; set; } = "";
    }

    [Setting] public List<LibraryItem> Items { get; private set; } = [];
    [Setting] public List<LibraryStory> Stories { get; private set; } = [];

    public static LibraryManager Instance => Resources.Load<LibraryManager>("library/library")!;

    public LibraryStory? GetStory(string id) => Stories.Find(story => story.Id == id);
}
