import QtQuick
import Look

// A club of the career that ends, and the time spent there.
Item {
    id: root

    property bool isDated: false // names the seasons instead of a number of years

    width: Math.max(168, Math.ceil(words.advanceWidth) + 16); height: parent ? parent.height : 134

    TextMetrics { id: words; font.family: Theme.letters; font.pixelSize: Theme.tiny; text: clubName.text }

    Picture { id: clubIcon; anchors.horizontalCenter: parent.horizontalCenter; width: 68; height: 68 }
    Caption { id: clubName; y: 72; width: parent.width; rank: "tiny"; color: Theme.text; horizontalAlignment: Text.AlignHCenter }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; top: clubName.bottom }
        spacing: 5
        Caption { id: yearsText; rank: "tiny"; font.bold: true; color: Theme.text }
        Caption { visible: !root.isDated; rank: "tiny"; color: Theme.text; text: "years" }
    }
}
