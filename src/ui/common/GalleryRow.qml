import QtQuick
import Look

Item {
    height: 72

    Stripe { id: stripe; anchors.fill: parent }
    Row {
        anchors { fill: parent; leftMargin: 12; rightMargin: 20 }
        spacing: 14

        Caption { id: rankText; width: 44; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.bold: true }
        Picture { id: clubIcon; width: 52; height: 52; anchors.verticalCenter: parent.verticalCenter }
        Caption {
            id: clubName
            width: parent.width - 44 - 52 - 80 - 70 - 4 * parent.spacing; height: parent.height
            color: stripe.own ? Theme.own : Theme.text
        }
        Caption { id: differenceText; width: 80; height: parent.height; horizontalAlignment: Text.AlignRight; rank: "small" }
        Caption { id: scoreText; width: 70; height: parent.height; horizontalAlignment: Text.AlignRight; rank: "strong" }
    }
}
