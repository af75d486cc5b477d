import QtQuick
import Look

ActionButton {
    id: btn
    property bool odd: false
    property string prices
    property string gains

    // Keeps a number in the same line as its name.
    function coloured(words, colour) { return words ? `<font color="${colour}">${words.replace(/\s(?=[+−])/g, "&nbsp;")}</font>` : "" }

    label: [text, prices, gains].filter(words => words).join(", ")

    note: [coloured(prices, Theme.lackingOnBlue), coloured(gains, interactable ? Theme.gainOnBlue : Theme.textFaint)].filter(words => words).join(", ")
    noteFormat: Text.StyledText
    width: parent ? parent.width : 600
    kind: "plain"
    wraps: true
    binding: true // Enter alone must not choose an answer
    leads: true // a press that is held down chooses this answer and goes on
}
