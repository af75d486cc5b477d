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
            width: parent.width; height: parent.height - 430 // for what is said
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

        Backdrop { place: "stage"; dim: 0.45 }
        Picture { x: (parent.width - width) / 2; y: page.y + hero.y + portrait.y + (portrait.height - height) / 2; visible: root.isTall; width: portrait.width * 2.3; height: width; picture: "Sprites/Light/gold" }
        Confetti { anchors.fill: parent; colors: [Theme.gold, Theme.text, Theme.gold] }

        Column {
            id: page
            x: Theme.margin; y: Math.max(28, (leaveBtn.y - height) * 0.5)
            width: parent.width - 2 * x
            spacing: root.isTall ? 18 : 14

            // In the middle of the stage, where there is room for it.
            Item {
                id: hero
                width: parent.width; height: root.isTall ? portrait.height + names.height + 8 : 160
                Picture {
                    id: portrait
                    x: root.isTall ? (parent.width - width) / 2 : 0
                    width: root.isTall ? Math.min(root.height - 1052, 400) : 160; height: width
                }
                Column {
                    id: names

                    component Line: Caption { width: parent.width; horizontalAlignment: root.isTall ? Text.AlignHCenter : Text.AlignLeft }

                    x: root.isTall ? 0 : portrait.width + 22
                    y: root.isTall ? portrait.height + 8 : (parent.height - height) / 2
                    width: parent.width - x - (root.isTall ? 0 : 60)
                    Line { id: nameText; height: 60; rank: "huge"; font.pixelSize: 48 }
                    Line { id: yearsText; height: 44; rank: "title"; color: Theme.gold }
                }
            }
            Paragraph { id: skillsText; horizontalAlignment: root.isTall ? Text.AlignHCenter : Text.AlignLeft; color: Theme.text }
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
