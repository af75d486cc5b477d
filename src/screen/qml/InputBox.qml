import QtQuick
import Look

// An input field of one line, for any script.
Plate {
    id: root

    property alias text: input.text
    property alias typed: input.typed
    property string placeholder
    property alias maximumLength: input.maximumLength
    property bool digits: false
    property bool isSum: false // an amount, which is shown with commas while nobody types

    implicitWidth: 400; implicitHeight: Theme.touch
    radius: 18
    color: Theme.sunken
    edge: 2
    edgeColor: input.activeFocus ? Theme.gold : Theme.edge

    TextInput {
        id: input
        anchors { fill: parent; leftMargin: 22; rightMargin: 22 }
        verticalAlignment: TextInput.AlignVCenter
        color: Theme.text
        opacity: grouped.visible ? 0 : 1
        font { family: Theme.letters; pixelSize: Math.max(Theme.tiny, Math.min(Theme.strong, Math.floor(Theme.strong * width / Math.max(whole.width + 4, 1)))) }
        selectionColor: Theme.league
        selectByMouse: true
        clip: true
        inputMethodHints: root.digits ? Qt.ImhDigitsOnly : Qt.ImhNone
        validator: root.digits ? numbers : null
        activeFocusOnTab: true

        // Selects a text that the player has not typed, so that typing replaces it. Does so again after a click,
        // because a click moves the cursor and ends the selection.
        property string typed
        function selectUntyped() { if (text !== typed) selectAll() }
        onTextEdited: {
            if (root.digits) text = text.normalize("NFKC") // Japanese input methods write １２３
            typed = text
        }
        onTextChanged: if (activeFocus) Qt.callLater(selectUntyped)
        onActiveFocusChanged: if (activeFocus) { selectUntyped(); Qt.callLater(selectUntyped) }

        // a long text gets smaller letters
        TextMetrics { id: whole; font { family: Theme.letters; pixelSize: Theme.strong } text: input.text }

        Accessible.ignored: !enabled
        Accessible.role: Accessible.EditableText
        Accessible.name: input.text ? root.placeholder + ": " + input.text : root.placeholder
        Accessible.editable: true

        RegularExpressionValidator { id: numbers; regularExpression: /-?[0-9０-９]*/ }
        Caption {
            anchors.fill: parent
            visible: !input.text && !input.preeditText
            text: root.placeholder
            color: Theme.textFaint
        }
    }
    Caption { // the amount in groups of three digits
        id: grouped
        visible: root.isSum && input.text.length > 3 && !input.activeFocus
        anchors.fill: input
        rank: "strong"; font.bold: false
        text: Number(input.text).toLocaleString(Qt.locale(), "f", 0)
    }
}
