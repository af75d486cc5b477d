import QtQuick
import Look

Overlay {
    id: root

    property bool coach: false
    property string trophies // pictures, with spaces between them

    readonly property bool isTall: height > 1200

    keysBegin: leaveBtn

    Accessible.name: qsTr("The end of a career")

    entry: FadeInTransition { duration: 0.8 }
    exit: FadeOutTransition { duration: 0.4 }

    Rectangle { anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } color: Theme.night }
    MouseArea { anchors.fill: parent }

    Item {
        id: speech
        anchors.fill: parent

        // The scene, which darkens during the speech.
        Item {
            id: view
            x: -Theme.side; width: parent.width + 2 * Theme.side; height: parent.height - 350 // the speech stands below
            clip: true
            Picture { id: scene; anchors.fill: parent; fillMode: Image.PreserveAspectCrop }
            Rectangle {
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                height: parent.height * 0.5
                gradient: Gradient {
                    GradientStop { position: 0; color: Qt.alpha(Theme.night, 0) }
                    GradientStop { position: 1; color: Theme.night }
                }
            }
        }
        Picture { id: speaker; anchors { horizontalCenter: parent.horizontalCenter; bottom: who.top } width: root.isTall ? 560 : 440; height: width }
        Rectangle { // hides the portrait's lower edge
            anchors { left: view.left; right: view.right; top: speaker.bottom; topMargin: -0.2 * speaker.height; bottom: view.bottom }
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(Theme.night, 0) }
                GradientStop { position: 0.2 * speaker.height / (0.2 * speaker.height + who.height); color: Theme.night }
            }
        }
        Column {
            id: who
            anchors { horizontalCenter: parent.horizontalCenter; bottom: view.bottom }
            width: parent.width - 2 * Theme.margin
            spacing: 4
            Caption { id: speakerName; width: parent.width; height: 60; rank: "huge"; font.pixelSize: 48; horizontalAlignment: Text.AlignHCenter }
            Caption { id: speakerYears; width: parent.width; height: 44; rank: "title"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
        }
        Paragraph {
            id: talkDialog
            anchors { top: view.bottom; topMargin: 28; left: parent.left; right: parent.right; margins: 48 }
            height: 190
            rank: "strong"
            verticalAlignment: Text.AlignTop
        }
        PageTouch { id: bgBtn; label: "Your life in figures"; enterKey: true; sound: "next_step" }
        Caption {
            id: speechOver
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 52 }
            rank: "small"
            text: "Click to go on"
        }
        ActionButton {
            id: skipBtn
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 28 }
            kind: "plain"
            text: "Skip the speech"
        }
    }

    // The career in figures.
    Item {
        id: retirePanel
        anchors.fill: parent

        Backdrop { place: "stage"; dim: 0.45 }
        Confetti { anchors.fill: parent; colors: [Theme.gold, Theme.text, Theme.gold]; ground: page.y + hero.height }

        Column {
            id: page
            x: Theme.margin; y: Math.max(20, (ways.y - height) * 0.5)
            width: parent.width - 2 * x
            spacing: root.isTall ? 16 : 10

            // The shirt of the club where the career lasted longest.
            Item {
                id: hero

                // Height that the other parts leave.
                readonly property real room: ways.y - 40 - figures.height - (root.isTall ? 828 : 654)

                width: parent.width; height: Math.max(Math.min(room, 420), 168)
                Picture { anchors.centerIn: shirt; width: shirt.width * 1.7; height: width; picture: "Sprites/Light/gold" }
                Shirt { id: shirt; anchors.horizontalCenter: parent.horizontalCenter; width: parent.height }
            }
            Column {
                width: parent.width
                Caption { id: nameText; width: parent.width; height: 60; rank: "huge"; font.pixelSize: 48; horizontalAlignment: Text.AlignHCenter }
                Caption { id: yearsText; width: parent.width; height: 40; rank: "title"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
            }
            Paragraph { id: skillsText; rank: "small"; color: Theme.text }

            // The trophies.
            Item {
                visible: root.trophies
                width: parent.width; height: 122
                Plate { y: 104; width: parent.width; height: 16; radius: 5; color: "#A8703F"; toColor: "#6B4226"; edge: 1; edgeColor: "#C99460" }
                Row {
                    id: shelf
                    readonly property var won: root.trophies ? root.trophies.split(" ") : []
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: Math.min(12, (parent.width - won.length * 112) / Math.max(won.length - 1, 1))
                    Repeater {
                        model: shelf.won
                        Picture { required property string modelData; width: 112; height: 112; picture: modelData }
                    }
                }
            }
            Card {
                width: parent.width; height: 132
                accent: Theme.gold

                component Large: Item {
                    property alias text: number.text
                    property alias label: name.text
                    height: 116
                    Caption { id: number; width: parent.width; height: 78; rank: "huge"; font.pixelSize: 64; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
                    Caption { id: name; y: 78; width: parent.width; height: 30; rank: "small"; color: Theme.text; horizontalAlignment: Text.AlignHCenter }
                }
                EvenRow {
                    anchors { fill: parent; margins: 8 }
                    Large { id: playTimesText; label: "matches" }
                    Large { id: goalsText; visible: !root.coach; label: "goals" }
                    Large { id: assistsText; visible: !root.coach; label: "assists" }
                    Large { id: championTimesText; label: "titles" }
                }
            }
            EvenRow {
                id: figures
                width: parent.width
                Figure { id: promotionsText; wraps: true; label: "Promotions" }
                Figure { id: worldCupsText; wraps: true; visible: !root.coach; label: "World Cups" }
                Figure { id: ogChampionTimesText; wraps: true; label: "Continental" }
                Figure { id: worldPlayerText; wraps: true; label: "World’s best" }
                Figure { id: honorsText; wraps: true; label: "Honours" }
            }
            Sheet {
                visible: mostLastingClubText.text // he has had a club
                spacing: 0
                component Line: Fact { height: 44 }
                Line { id: mostLastingClubText; icon: "favorite"; label: "Longest time at" }
            }
            ListArea { id: clubs; visible: root.isTall; width: parent.width; height: 134; sideways: true }
        }
        Row {
            id: ways
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 32 }
            spacing: 14
            ActionButton { id: coachBtn; visible: !root.coach; width: 380; height: 96; kind: "plain"; icon: "sports"; text: "Come back as a coach" }
            ActionButton { id: leaveBtn; width: root.coach ? 420 : 270; height: 96; text: "Close the book" }
        }
    }
    Item {
        anchors { right: parent.right; top: parent.top; margins: 12 }
        width: Theme.touch; height: Theme.touch
        CloseButton { id: closeBtn }
    }
}
