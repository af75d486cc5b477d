import QtQuick
import Look

Overlay {
    id: root

    property bool coach: false

    readonly property bool isTall: height > 1200

    Accessible.name: "The end of a career"

    entry: FadeInTransition { duration: 0.8 }
    exit: FadeOutTransition { duration: 0.4 }

    Rectangle { anchors.fill: parent; color: Theme.night }
    MouseArea { anchors.fill: parent }

    // Somebody says a few words.
    Item {
        id: speech
        anchors.fill: parent

        // The floodlights go out while he is spoken of.
        Item {
            id: view
            width: parent.width; height: parent.height * 0.66
            clip: true
            Picture { id: scene; anchors.fill: parent; fillMode: Image.PreserveAspectCrop }
            Rectangle {
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                height: parent.height * 0.5
                gradient: Gradient {
                    GradientStop { position: 0; color: "#000E1A30" }
                    GradientStop { position: 1; color: Theme.night }
                }
            }
        }
        Column {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: view.bottom }
            width: parent.width - 2 * Theme.margin
            spacing: 4
            Picture { id: speaker; anchors.horizontalCenter: parent.horizontalCenter; width: root.isTall ? 300 : 240; height: width }
            Item { width: 1; height: 12 }
            Caption { id: speakerName; width: parent.width; height: 60; rank: "huge"; font.pixelSize: 48; horizontalAlignment: Text.AlignHCenter }
            Caption { id: speakerYears; width: parent.width; height: 44; rank: "title"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
        }
        Paragraph {
            id: talkDialog
            anchors { top: view.bottom; topMargin: 28; left: parent.left; right: parent.right; margins: 48 }
            height: 190
            rank: "strong"
            color: Theme.textSoft
            verticalAlignment: Text.AlignTop
        }
        Touchable { id: bgBtn; anchors.fill: parent; label: "Your life in figures"; enterKey: true; sound: "next_step" }
        Caption {
            id: speechOver
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 52 }
            rank: "small"
            text: "Touch to go on"
        }
        ActionButton {
            id: skipBtn
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 28 }
            kind: "plain"
            text: "Skip the speech"
        }
    }

    // What is left of it.
    Item {
        id: retirePanel
        anchors.fill: parent

        Backdrop { place: "stage"; dim: 0.6 }

        Column {
            x: Theme.margin; y: Math.max(28, (leaveBtn.y - height) * 0.45)
            width: parent.width - 2 * x
            spacing: root.isTall ? 26 : 14

            Item {
                width: parent.width; height: root.isTall ? 220 : 160
                Picture { id: portrait; width: height; height: parent.height }
                Column {
                    anchors { left: portrait.right; leftMargin: 22; right: parent.right; rightMargin: 60; verticalCenter: parent.verticalCenter }
                    Caption { id: nameText; width: parent.width; height: 60; rank: "huge"; font.pixelSize: 48 }
                    Caption { id: yearsText; width: parent.width; height: 44; rank: "title"; color: Theme.gold }
                }
            }
            Paragraph { id: skillsText; horizontalAlignment: Text.AlignLeft; color: Theme.text }
            Card {
                width: parent.width; height: 112
                accent: Theme.gold
                EvenRow {
                    anchors { fill: parent; margins: 12 }
                    Figure { id: playTimesText; label: "matches" }
                    Figure { id: championTimesText; label: "titles"; color: Theme.gold }
                    Figure { id: ogChampionTimesText; label: "continental cups"; color: Theme.gold }
                    Figure { id: worldPlayerText; visible: !root.coach; label: "times best player"; color: Theme.gold }
                    Figure { id: worldCoachText; visible: root.coach; label: "times best coach"; color: Theme.gold }
                }
            }
            Sheet {
                spacing: 0
                Fact { id: honorsText; icon: "emoji_events"; label: "Honours" }
                Fact { id: mostLastingClubText; icon: "favorite"; label: "Your longest love" }
                Fact { id: heritageText; icon: "child_care"; label: "Skill for the next of your line" }
                Fact { id: moneyText; icon: "savings"; label: "Money for the next of your line" }
            }
            Card {
                width: parent.width; height: 196
                Heading { x: Theme.inner; y: 6; text: "Your clubs" }
                ListArea { id: clubs; x: 12; y: 54; width: parent.width - 24; height: 134; sideways: true }
            }
        }
        ActionButton {
            id: leaveBtn
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 32 }
            width: 420; height: 96
            text: "Close the book"
            enterKey: true
        }
    }
    Item {
        anchors { right: parent.right; top: parent.top; margins: 12 }
        width: Theme.touch; height: Theme.touch
        CloseButton { id: closeBtn }
    }
}
