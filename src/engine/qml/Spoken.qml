import QtQuick

// Words for players who do not see the screen. A screen reader says them each time they change; the keyboard focus stays
// where it is, and nothing is drawn. Words that a new screen opens with are not said here, because it reads the whole screen,
// and those of a page that returns are not said again.
Item {
    id: root

    property string text
    property bool isRead: true // with the screen, which is new

    property string said

    function say() {
        if (!Window.window) return // the page is away: says the words when it returns
        visible = text && !isRead && text !== said
        isRead = false
        said = text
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
