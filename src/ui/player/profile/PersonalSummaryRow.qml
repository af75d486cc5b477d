import QtQuick
import Look

// A season in two lines: when and where, and below it the figures. PersonalSummaryTop names them.
Item {
    id: root

    property bool keeper: false // a goalkeeper has other figures
    property alias odd: stripe.odd
    property alias title: yearText.text // for a row that sums up several seasons

    component Number: Caption {
        property string title
        height: parent ? parent.height : 44
        rank: "strong"
        horizontalAlignment: Text.AlignHCenter
        Accessible.name: title + ": " + text
    }

    width: parent ? parent.width : 632
    height: 96

    Stripe { id: stripe; anchors.fill: parent }
    Row {
        x: 18; y: 8
        width: parent.width - 2 * x; height: 36
        spacing: 10

        Caption { id: yearText; height: parent.height; rank: "small"; font.bold: true; color: Theme.gold }
        Picture { id: clubIcon; visible: picture; width: 32; height: 32; anchors.verticalCenter: parent.verticalCenter }
        Caption { id: clubText; width: parent.width - x; Squeeze.room: width; height: parent.height; rank: "small"; color: Theme.text }
    }
    EvenRow {
        x: 8; y: 44
        width: parent.width - 2 * x; height: 46

        Number { id: gameText; title: "Matches" }
        Number { id: substituteText; title: "As a sub" }
        Number { id: mvpText; title: "Star man" }
        Number { id: goalText; visible: !root.keeper; title: "Goals" }
        Number { id: assistText; visible: !root.keeper; title: "Assists" }
        Number { id: stealText; visible: !root.keeper; title: "Tackles" }
        Number { id: blockText; visible: root.keeper; title: "Saves" }
        Number { id: zeroKeeperText; visible: root.keeper; title: "Clean sheets" }
    }
}
