import QtQuick
import Look

NavBar {
    id: root

    property bool isSilent: false // the service

    NavTab { id: marketBtn; icon: "storefront"; text: "Market"; sound: ""; ownKey: Qt.Key_1 }
    NavTab { id: tacticBtn; icon: "content_paste"; text: "Tactics"; sound: ""; ownKey: Qt.Key_2 }
    NavTab { id: mainBtn; icon: "sports_soccer"; text: "Today"; sound: ""; ownKey: Qt.Key_3; escapeKey: true; interactable: !on }
    NavTab { id: clubBtn; icon: "shield"; text: "Club"; sound: ""; ownKey: Qt.Key_4 }
    NavTab { id: totalRankBtn; icon: "leaderboard"; text: "Rankings"; sound: ""; ownKey: Qt.Key_5 }

    data: Chip {
        visible: root.isSilent
        parent: root
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 130 }
        icon: "cloud_off"
        text: "No connection. What you do now is sent as soon as it is back."
        color: Theme.fair
        textColor: Theme.ink
    }
}
