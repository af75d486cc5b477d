import QtQuick
import Look

NavBar {
    notice: ServiceNote { id: serviceNote; anchors.bottom: parent.bottom; radius: 0 } // grows upwards when a long name needs two lines

    NavTab { id: marketBtn; icon: "storefront"; text: "Market"; sound: ""; ownKey: Qt.Key_1 }
    NavTab { id: tacticBtn; icon: "content_paste"; text: "Tactics"; sound: ""; ownKey: Qt.Key_2 }
    NavTab { id: mainBtn; icon: "sports_soccer"; text: "Today"; sound: ""; ownKey: Qt.Key_3; escapeKey: true; interactable: !on }
    NavTab { id: clubBtn; icon: "shield"; text: "Club"; sound: ""; ownKey: Qt.Key_4 }
    NavTab { id: totalRankBtn; icon: "leaderboard"; text: "Rankings"; sound: ""; ownKey: Qt.Key_5 }
}
