import QtQuick
import Look

ResultSheet {
    id: root

    property bool own: false // the player's side has won it

    place: "stage"
    titleColor: own ? Theme.gold : Theme.text

    component Award: Item {
        property alias icon: symbol.name
        property alias title: titleText.text
        property alias name: nameText.text
        property alias face: faceImage.picture
        property alias badge: badgeImage.picture
        property string club // a badge is read out by its name
        property alias number: numberText.text
        property alias own: stripe.own
        property alias odd: stripe.odd
        property real room: numberText.text ? 118 : 20 // for what stands at the end

        width: parent ? parent.width : 640; height: root.height > 1400 ? 116 : 92

        Stripe { id: stripe; anchors.fill: parent }
        Plate {
            visible: !faceImage.picture // nobody has won it
            anchors.fill: faceImage
            radius: 12
            color: Theme.sunken
            Icon { anchors.fill: parent; name: "person_outline"; size: 52; color: Theme.textFaint }
        }
        Picture { id: faceImage; x: 10; anchors.verticalCenter: parent.verticalCenter; width: 76; height: 76 }
        Column {
            x: 100; anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - parent.room - badgeImage.width - 12
            Row {
                width: parent.width
                spacing: 8
                Icon { id: symbol; height: 32; size: 26; color: Theme.gold }
                Caption { id: titleText; width: parent.width - x; Squeeze.room: width; height: 32; rank: "small" }
            }
            Caption { id: nameText; width: parent.width; Squeeze.room: width; height: 40; rank: "strong"; color: stripe.own ? Theme.own : Theme.text }
        }
        Picture {
            id: badgeImage; anchors { right: parent.right; rightMargin: parent.room; verticalCenter: parent.verticalCenter } width: 56
            height: 56; Accessible.role: Accessible.Graphic; Accessible.name: parent.club
        }
        Caption { id: numberText; anchors { right: parent.right; rightMargin: 20 } width: 90; height: parent.height; rank: "title"; horizontalAlignment: Text.AlignRight }
    }

    air: Confetti { visible: root.own; anchors.fill: parent }

    Item {
        id: champion

        readonly property bool isNation: root.competition === "world_cup"

        width: parent.width
        anchors { top: parent.top; bottom: awards.top; bottomMargin: 12 }

        Item {
            id: haloGroup
            anchors.centerIn: emblem
            width: 10; height: 10
            component Light: Picture { anchors.centerIn: parent; width: emblem.width * 2; height: width; picture: "Sprites/Light/gold" }
            Light {}
            Light { rotation: 15 }
        }
        Picture { id: halo; anchors.centerIn: emblem; width: emblem.width * 0.7; height: width; picture: "Sprites/Light/burst" }
        Item {
            id: emblem
            anchors.horizontalCenter: parent.horizontalCenter
            y: (parent.height - height - names.height - 16) / 2
            width: Math.min(parent.height - names.height - 24, 400); height: width

            // Flags look coarse when they are large: a small one stands at the foot of the cup.
            Picture { visible: champion.isNation; anchors.fill: parent; picture: "Sprites/HonorIcon/201" }
            Picture {
                id: clubIcon
                x: champion.isNation ? -width * 0.2 : 0
                anchors.bottom: parent.bottom
                width: parent.width * (champion.isNation ? 0.5 : 1); height: width
            }
        }
        Column {
            id: names
            anchors { top: emblem.bottom; topMargin: 16 }
            width: parent.width
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 8
                Icon { height: leagueNameText.height; size: 30; name: "emoji_events"; color: Theme.gold }
                Caption { id: leagueNameText; color: Theme.text }
            }
            Caption { id: clubNameText; width: parent.width; height: 64; horizontalAlignment: Text.AlignHCenter; rank: "huge"; font.pixelSize: 52; color: root.own ? Theme.own : Theme.gold }
            Paragraph { visible: root.own && root.height > 1200; text: "Yours. The parade starts at noon, the headache a day later." }
        }
    }
    Card {
        id: awards
        anchors.bottom: parent.bottom
        width: parent.width; height: column.height + 16
        Column {
            id: column
            x: 8; y: 8; width: parent.width - 16
            Award { id: goalKing; icon: "sports_soccer"; title: "Most goals" }
            Award { id: assistsKing; icon: "switch_access_shortcut"; title: "Most assists"; odd: true }
            Award { id: stealsStlsKing; icon: "shield"; title: "Most tackles" }
            Award { id: zeroKeeperKing; icon: "front_hand"; title: "Most clean sheets"; odd: true }
            Award {
                id: mvp

                property bool hasDeeds: false
                property int goals
                property int assists
                property int tackles

                component Deed: Row {
                    property alias icon: sign.name
                    property alias text: count.text
                    spacing: 4
                    Icon { id: sign; height: 40; size: 26; color: Theme.gold }
                    Caption { id: count; height: 40; rank: "strong" }
                }

                icon: "star"; title: champion.isNation ? qsTr("Best player") : qsTr("Player of the season")
                room: hasDeeds ? deeds.width + 32 : 20
                Row {
                    id: deeds
                    visible: mvp.hasDeeds
                    anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
                    spacing: 8
                    Deed { icon: goalKing.icon; text: mvp.goals }
                    Deed { icon: assistsKing.icon; text: mvp.assists }
                    Deed { icon: stealsStlsKing.icon; text: mvp.tackles }
                }
            }
            Award {
                id: bestCoach

                property alias record: recordText.text

                icon: "sports"; title: "Coach of the season"; odd: true
                room: recordText.width + 32
                Caption { id: recordText; anchors { right: parent.right; rightMargin: 20 } height: parent.height; font.bold: true }
            }
        }
    }
}
