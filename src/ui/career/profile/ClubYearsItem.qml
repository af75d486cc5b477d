import QtQuick
import Look

// A club of the career that ends, and the time spent there. Half of the fifth is visible: more may follow.
Item {
    id: root

    property bool isDated: false // names the seasons instead of a number of years

    width: 140; height: parent ? parent.height : 134

    Picture { id: clubIcon; anchors.horizontalCenter: parent.horizontalCenter; width: 60; height: 60 }
    ClubName { id: clubName; y: 62; height: 46; rank: "tiny"; lineHeight: 0.76; color: Theme.text; horizontalAlignment: Text.AlignHCenter }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        spacing: 5
        Caption { id: yearsText; height: 26; rank: "tiny"; font.bold: true; color: Theme.text }
        Caption { visible: !root.isDated; height: 26; rank: "tiny"; color: Theme.text; text: "years" }
    }
}
