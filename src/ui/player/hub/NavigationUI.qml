import QtQuick
import Look

NavBar {
    id: root

    NavTab { id: userBtn; icon: "person"; text: "Profile"; sound: ""; ownKey: Qt.Key_1 }
    NavTab { id: trainBtn; icon: "fitness_center"; text: "Training"; sound: ""; ownKey: Qt.Key_2 }
    NavTab { id: mainBtn; icon: "sports_soccer"; text: "Today"; sound: ""; ownKey: Qt.Key_3; escapeKey: true; interactable: !on }
    NavTab { id: clubBtn; icon: "shield"; text: "Club"; sound: ""; ownKey: Qt.Key_4 }
    NavTab { id: honorBtn; icon: "emoji_events"; text: "Honours"; sound: ""; ownKey: Qt.Key_5 }

    data: [
        // Loads the backgrounds of other pages while the hub is shown, so that those pages open at once.
        Backdrop { parent: root; visible: false; asynchronous: true; place: "locker_room" },
        Backdrop { parent: root; visible: false; asynchronous: true; place: "training" },
        // Points for routine trainings that are still to be spent.
        Chip {
            id: trainPointTip
            parent: root
            anchors { bottom: parent.bottom; bottomMargin: 116 }
            x: trainBtn.x + (trainBtn.width - width) / 2
            height: 32
            icon: "add"
            textColor: Theme.ink
            color: Theme.gold
        }
    ]
}
