import QtQuick
import Look

// A career in a ranking of all players. `columns` names what is counted.
TableRow {
    id: root

    property int medal: 0
    property bool showsFlag: true
    property bool hasPlaces: false // words such as "Runner-up" in the first two columns
    property string who: qsTr("Footballer")
    property var columns: hasPlaces ? [qsTr("Best", "his best result"), qsTr("Second", "his second-best result"), qsTr("Goals")]
        : [qsTr("Titles"), qsTr("Goals"), qsTr("Assists")]
    property var widths: hasPlaces ? [102, 102, 60] : [66, 66, 76] // widths of these columns
    property string lesser: "body"    // size of the text in the last two columns

    // A name can take two lines, but a word cannot, so the longest word sets the size of the letters.
    readonly property int letters: Math.max(Theme.tiny, Math.min(Theme.body, Math.floor(Theme.body * (nameTxt.width - 4) / Math.max(longest.width, 1))))
    TextMetrics { id: longest; font { family: Theme.titles; pixelSize: Theme.body; bold: true } text: nameTxt.text.split(" ").reduce((one, other) => other.length > one.length ? other : one) }

    height: heading ? 36 : Theme.rowHeight(root, 76)
    spacing: 10

    Cell {
        id: rankTxt
        title: "#"
        width: 66
        fontSizeMode: Text.HorizontalFit
        Accessible.name: root.heading ? text : title + ": " + (root.medal || text)
        Picture { anchors.centerIn: parent; width: 56; height: 56; picture: root.medal ? "Sprites/Mark/medal_" + root.medal : "" }
    }
    Item {
        width: 64; height: parent.height
        WebPicture { id: profileImg; visible: !root.heading; width: 60; height: 60; anchors.verticalCenter: parent.verticalCenter }
        Picture { id: nationFlag; visible: root.showsFlag; x: 36; y: parent.height / 2 + 4; width: 30; height: 30 }
    }
    Cell {
        id: nameTxt; title: root.who; fills: true
        font { family: root.heading ? Theme.letters : Theme.titles; bold: !root.heading; pixelSize: root.heading ? Theme.tiny : root.letters; letterSpacing: root.letters > Theme.tiny ? 0 : -0.8 }
        wrapMode: Text.WordWrap; fontSizeMode: Text.Fit; maximumLineCount: 2; lineHeight: 0.86; elide: Text.ElideRight
    }
    Cell { id: valueTxt1; title: root.columns[0]; width: root.widths[0]; rank: root.hasPlaces ? "body" : "strong" }
    Cell { id: valueTxt2; title: root.columns[1]; width: root.widths[1]; rank: root.lesser }
    Cell { id: valueTxt3; title: root.columns[2]; width: root.widths[2]; rank: root.lesser }
}
