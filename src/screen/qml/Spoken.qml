import QtQuick
import Look

// Words for players who do not see the screen. A screen reader says them each time they change; the keyboard focus stays
// where it is, and nothing is drawn. Words that a page opens or returns with are not said here when it has the focus,
// because then a reader reads the whole page.
Item {
    id: root

    property string text
    property bool isBack: true // the page has just opened or returned

    property string said

    function say() {
        if (!Window.window || !enabled) return // another page lies over it: says the words when it returns
        visible = text && !(isBack && (text === said || Window.activeFocusItem instanceof ScreenRoot))
        isBack = false
        said = text
    }
    function comeBack() {
        visible = false
        isBack = true
        Qt.callLater(say)
    }

    visible: false
    Accessible.role: Accessible.Notification
    Accessible.name: text
    Window.onWindowChanged: comeBack()
    onEnabledChanged: comeBack()
    onTextChanged: {
        visible = false
        Qt.callLater(say)
    }
}
