import QtQuick
import Look

NavBar {
    NavTab { id: userBtn; icon: "person"; text: "Profile"; sound: ""; ownKey: Qt.Key_1 }
    NavTab { id: marketBtn; icon: "storefront"; text: "Market"; sound: ""; ownKey: Qt.Key_2 }
    NavTab { id: mainBtn; icon: "sports_soccer"; text: "Today"; sound: ""; ownKey: Qt.Key_3; escapeKey: true; interactable: !on }
    NavTab { id: clubBtn; icon: "shield"; text: "Club"; sound: ""; ownKey: Qt.Key_4 }
    NavTab { id: honorBtn; icon: "emoji_events"; text: "Honours"; sound: ""; ownKey: Qt.Key_5 }
}
