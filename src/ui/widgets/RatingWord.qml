import QtQuick
import Look

// Says below a rating whether it is good.
Caption {
    property string grade // "good", "fair", "poor"; nothing before the end of the match

    readonly property var words: ({ good: qsTr("Good", "a rating"), fair: qsTr("Fair", "a rating"), poor: qsTr("Poor", "a rating") })

    height: 26
    rank: "tiny"
    Squeeze.room: width
    text: words[grade] || qsTr("Rating")
    color: grade ? Theme.ink : Theme.textSoft
    horizontalAlignment: Text.AlignHCenter
}
