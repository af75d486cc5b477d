import QtQuick
import Look

// The board has counted.
Splash {
    id: root

    property bool success: false
    property string target

    title: success ? "Kept your word" : "They had hoped for more"
    text: target

    Card {
        visible: root.success
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 48 }
        width: 420; height: 150
        accent: Theme.gold
        Caption { y: 22; width: parent.width; rank: "small"; text: "The board is grateful, in money"; horizontalAlignment: Text.AlignHCenter }
        Caption { id: bonusText; y: 64; width: parent.width; height: 60; rank: "title"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
    }
}
