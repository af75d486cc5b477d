import QtQuick
import Look

// Stands where the marks will be, while a match is told.
Caption {
    property int match: 0 // in a life of many

    readonly property var words: ["The marks come after the whistle", "No marks yet. The pencil is being sharpened",
                                  "First the match, then the arithmetic", "The man with the marks has just sat down",
                                  "Your mark is still out there, on the grass", "Nobody marks you yet but their full back",
                                  "The marks are warming up", "Play first, read later"]
    rank: "small"
    text: Theme.oneOf(words, match)
}
