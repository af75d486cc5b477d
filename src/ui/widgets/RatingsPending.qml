import QtQuick
import Look

// Stands in place of the ratings while a match is told.
Caption {
    property int match: 0 // chooses the words

    readonly property var words: ["The ratings come after the whistle", "No ratings yet. The pencil is being sharpened",
                                  "First the match, then the arithmetic", "The man with the ratings has just sat down",
                                  "Your rating is still out there, on the grass", "Nobody rates you yet but their full back",
                                  "The ratings are warming up", "Play first, read later"]
    rank: "small"
    text: Theme.oneOf(words, match)
}
