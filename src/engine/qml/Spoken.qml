import QtQuick

// Words for players who do not see the screen. A screen reader says them each time they change; the keyboard focus stays
// where it is, and nothing is drawn. Words that a new screen opens with are not said here, because it reads the whole screen.
Item {
    id: root

    property string text
    property bool isRead: true // with the screen, which is new

    function say() {
        visible = text && !isRead
        isRead = false
    }

    visible: false
    Accessible.role: Accessible.Notification
    Accessible.name: text
    Window.onWindowChanged: {
        visible = false
        Qt.callLater(say)
    }
    onTextChanged: {
        visible = false
        Qt.callLater(say)
    }
}
