import QtQuick
import Look

// How an ability has grown in a season: its levels before and now, and its share of the practice.
TableRow {
    id: root

    property bool hasGrown: false

    height: heading ? 36 : Theme.rowHeight(root, 56)

    Cell {
        id: nameText
        title: "Ability"; fills: true
        rank: "small"; font.bold: !root.heading
        color: root.heading ? Theme.textSoft : Theme.text
        wrapMode: root.heading ? Text.NoWrap : Text.Wrap // a coach's abilities have long names
        lineHeight: 0.84
        maximumLineCount: 2
    }
    Cell { id: levelText; title: "Last year"; width: 112; rank: "small" }
    Cell { id: nowText; title: "Now"; width: 88; font.bold: !root.heading }
    Cell { id: addLevelText; title: "Gain"; width: 56; font.bold: !root.heading; color: root.heading ? Theme.textSoft : root.hasGrown ? Theme.good : Theme.textFaint }
    FillBar { id: progress; visible: !root.heading; width: 112; anchors.verticalCenter: parent.verticalCenter }
    Cell { visible: root.heading; title: "Practised"; width: 112 }
}
