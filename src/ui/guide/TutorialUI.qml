import QtQuick
import Look

// The guide: an old groundsman, who says a few things and points at what to press.
Overlay {
    id: root

    level: "tutorial"
    Accessible.name: qsTr("How it works")

    Spoken { text: normalGo.visible ? tutorialText.spoken : [nextText, trainTextGo, trainRoutineTextGo, enrollText, marketText].find(words => words.visible)?.text ?? "" }

    // Darkens the screen, except for the part that he talks about.
    Item {
        id: background

        property real litFrom: 0
        property real litTo: 0

        anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
        opacity: 0

        Rectangle { width: parent.width; height: parent.litTo ? parent.litFrom : parent.height; color: "#050A14" }
        Repeater { // beside the canvas, in a wide window
            model: [0, background.width - Theme.side]
            Rectangle { required property real modelData; visible: background.litTo; x: modelData; y: background.litFrom; width: Theme.side; height: background.litTo - y; color: "#050A14" }
        }
        Rectangle { visible: parent.litTo; y: parent.litTo; width: parent.width; height: parent.height - y; color: "#050A14" }
    }
    PageTouch { id: btn; label: "Go on"; sound: ""; enterKey: normalGo.visible; escapeKey: normalGo.visible; byKeys: false; closes: true }

    // A text that says what to press, above the arrow that points at it.
    component Hint: Card {
        default property alias words: column.data

        width: 560; height: column.height + 144
        accent: Theme.gold

        Column { id: column; x: 24; y: 24; width: parent.width - 2 * x }
    }
    component Pointer: Icon {
        width: 96; height: 96
        name: "arrow_downward"
        size: 96
        color: Theme.gold
        style: Text.Outline
        styleColor: Theme.night
    }

    // A tab of the bar that the player should press: bright, above the dark screen.
    component Page: Touchable {
        property alias icon: sign.name
        property alias text: name.text

        anchors.bottom: parent.bottom
        width: 144; height: Theme.bar
        enterKey: true
        sound: ""

        // Also covers the bar's tip above the tab.
        Plate { anchors { fill: parent; margins: 4; topMargin: -24 } radius: 20; color: Theme.raised; toColor: Theme.panelLight; edge: 4; edgeColor: Theme.gold }
        Icon { id: sign; anchors.horizontalCenter: parent.horizontalCenter; y: 4; size: 60; color: Theme.gold }
        Caption {
            id: name
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 12; bottomMargin: 16 }
            Squeeze.room: width
            rank: "small"; font.bold: true; color: Theme.gold; horizontalAlignment: Text.AlignHCenter
        }
    }

    Item {
        id: normalGo
        anchors.fill: parent

        Card {
            id: blueTextBack
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 16; bottomMargin: Theme.bar + 16 }
            height: Math.max(tutorialText.implicitHeight, 120) + 124
            accent: Theme.gold

            // A plate behind the groundsman, so that no text is seen behind him. Both are hidden while he points at
            // something.
            Plate {
                visible: !messageArrow.visible
                z: -1
                x: parent.radius; width: parent.width - 2 * x
                y: -236; height: 260
                radius: Theme.round
                color: Theme.panel; toColor: Theme.raised
                edge: 2; edgeColor: Theme.edge
                Speaker { who: "groundsman"; y: -parent.y + 6 - height }
            }
            Paragraph {
                id: tutorialText
                property string whole // the talk, also while its letters still appear
                x: 32; y: 28; width: parent.width - 2 * x
                rank: "strong"
                font.bold: false
                horizontalAlignment: Text.AlignLeft
                isEven: false // or its lines would change meanwhile
                spoken: Typesetter.words(whole)
            }
            ActionButton {
                id: leaveBtn
                anchors { left: parent.left; leftMargin: 20; bottom: parent.bottom }
                kind: "plain"
                slim: true
                rank: "small"
                text: "I know all this"
            }
            Pointer {
                id: messageArrow
                visible: false
                anchors { horizontalCenter: parent.left; horizontalCenterOffset: 66; bottom: parent.top; bottomMargin: -16 }
                height: 64
                name: "arrow_upward"
                size: 72
            }
            Row {
                id: continueText
                anchors { right: parent.right; rightMargin: 20; verticalCenter: leaveBtn.verticalCenter }
                spacing: 4
                Caption { rank: "small"; color: Theme.text; text: "Click to go on" }
                Icon { name: "chevron_right"; size: 26 }
            }
        }
    }

    // The first turn. The button is where the hub has it later.
    Item {
        id: nextBtnGo
        anchors.fill: parent
        visible: false

        Hint {
            id: desImage
            anchors { horizontalCenter: parent.horizontalCenter; bottom: nextBtn.top; bottomMargin: 12 }
            Paragraph { id: nextText; rank: "strong"; text: "The largest button always leads on. Press it, and a week goes by." }
        }
        Pointer { id: nextBtnArrow; anchors { horizontalCenter: parent.horizontalCenter; bottom: nextBtn.top; bottomMargin: 44 } }
        ActionButton {
            id: nextBtn
            x: 44; width: parent.width - 88; height: root.height > 1200 ? 112 : 96
            anchors { bottom: parent.bottom; bottomMargin: Theme.bar + 32 }
            rank: "title"
            icon: "event"
            text: "On to next week"
            enterKey: true
            sound: ""
        }
    }

    // A calendar on which the days pass.
    Card {
        id: dateRT
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -60 }
        visible: false
        width: 260; height: 280
        color: "#FFFFFF"
        toColor: "#DDE6F2"
        edgeColor: Theme.textSoft

        Head { height: 76; accent: Theme.alarm; Caption { anchors.fill: parent; rank: "strong"; text: "August"; horizontalAlignment: Text.AlignHCenter } }
        Caption { id: dateText; anchors { fill: parent; topMargin: 76 } rank: "huge"; font.pixelSize: 150; color: Theme.ink; horizontalAlignment: Text.AlignHCenter }
    }

    // Points at the training page, the second tab of the bar.
    Item {
        id: trainGo
        anchors.fill: parent
        visible: false

        Hint {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: trainBtn.top; bottomMargin: 36 }
            Paragraph { id: trainTextGo; rank: "strong"; text: "You did not play this time. Better footballers play more often, and you get better by training." }
            Paragraph { id: trainRoutineTextGo; rank: "strong"; text: "Your club trains every day. Choose what you want to get better at." }
        }
        Pointer { id: trainArrow; x: 216 - width / 2; anchors { bottom: trainBtn.top; bottomMargin: 68 } }
        Page { id: trainBtn; x: 144; icon: "fitness_center"; text: "Training" }
    }

    // Points at the button with which the home screen of the versus mode enrols the club.
    Item {
        id: versusEnrollPanel
        property real buttonY
        anchors.fill: parent
        visible: false

        Hint {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: versusEnrollBtn.top; bottomMargin: 12 }
            Paragraph { id: enrollText; rank: "strong"; text: "Enrol your club for a league. It begins by itself." }
        }
        Pointer { id: versusEnrollArrow; anchors { horizontalCenter: parent.horizontalCenter; bottom: versusEnrollBtn.top; bottomMargin: 44 } }
        ActionButton {
            id: versusEnrollBtn
            x: 44; y: parent.buttonY; width: parent.width - 88; height: 96
            rank: "title"
            icon: "how_to_reg"
            text: "Enrol your club"
            enterKey: true
            sound: ""
        }
        ActionButton {
            id: versusFriendsBtn
            anchors { top: versusEnrollBtn.bottom; topMargin: 10; horizontalCenter: parent.horizontalCenter }
            width: versusEnrollBtn.width
            kind: "plain"
            icon: "vpn_key"
            text: "Play with friends"
            sound: ""
        }
    }
    Item {
        id: versusMarketPanel
        anchors.fill: parent
        visible: false

        Hint {
            x: 16; anchors { bottom: versusMarketBtn.top; bottomMargin: 36 }
            Paragraph { id: marketText; rank: "strong"; text: "Have a look at the market. Looking costs nothing." }
        }
        Pointer { id: versusMarketArrow; x: versusMarketBtn.width / 2 - width / 2; anchors { bottom: versusMarketBtn.top; bottomMargin: 68 } }
        Page { id: versusMarketBtn; icon: "storefront"; text: "Market"; sound: "main_btn_switch" }
    }
}
