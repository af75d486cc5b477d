import QtQuick
import Look

Splash {
    id: root

    property string ending // "The season is over", with its dates
    property string outcome // "up", "down"; none for a club that stays
    property bool isChampion: false
    property string rank
    property string grade // that it goes to

    picture: clubIcon.picture.replace("/ClubIcon/", "/ClubStadium/")
    title: isChampion ? qsTr("Champions!") : outcome === "up" ? qsTr("Going up!") : outcome === "down" ? qsTr("Going down") : rank
    text: [ending, news, qsTr("Next season your men are a year older, rested and in normal form.")].filter(line => line).join("\n")
    readonly property string news: !outcome ? "" : isChampion ? grade : rank + " · " + grade
    joy: isChampion || outcome === "up"
    dim: outcome === "down" ? 0.6 : 0

    Item {
        id: place
        x: (parent.width - width) / 2; y: root.stage.y + (root.stage.height - height) / 2
        width: root.stage.width * 1.25; height: width

        Picture { anchors.fill: parent; visible: root.joy; picture: "Sprites/Light/gold" }
        Picture { id: clubIcon; anchors.centerIn: parent; width: parent.width * 0.5; height: width }
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; top: place.bottom; topMargin: -72 }
        spacing: 12
        component Award: Chip { height: 56; color: Theme.sunken }
        Award { id: moneyText; icon: "payments"; textColor: Theme.good }
        Award { id: coinText; icon: "paid"; textColor: Theme.gold }
    }
}
