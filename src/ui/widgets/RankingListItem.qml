import QtQuick
import Look

// A career among the best of all players. `columns` names what is counted.
TableRow {
    id: root

    property int medal: 0
    property bool showsFlag: true
    property var columns: ["Titles", "Goals", "Assists"]

    height: heading ? 36 : 76
    spacing: 10

    Cell {
        id: rankTxt
        title: "#"
        width: 60
        Picture { anchors.centerIn: parent; width: 56; height: 56; picture: root.medal ? "Sprites/Mark/medal_" + root.medal : "" }
    }
    Item {
        width: 64; height: parent.height
        WebPicture { id: profileImg; visible: true; width: 60; height: 60; anchors.verticalCenter: parent.verticalCenter }
        Picture { id: nationFlag; visible: root.showsFlag; x: 36; y: parent.height / 2 + 4; width: 30; height: 30 }
    }
    Cell { id: nameTxt; title: "Footballer"; fills: true; font.bold: !root.heading; wrapMode: Text.Wrap; maximumLineCount: 2; lineHeight: 0.86; elide: Text.ElideRight }
    Cell { id: valueTxt1; title: root.columns[0]; width: 66; rank: "strong" }
    Cell { id: valueTxt2; title: root.columns[1]; width: 66 }
    Cell { id: valueTxt3; title: root.columns[2]; width: 76 }
}
