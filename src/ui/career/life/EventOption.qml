import QtQuick
import Look

ActionButton {
    id: btn
    property string prices

    label: prices ? text + ", " + prices : text
    note: prices ? `<font color="${Theme.lackingOnBlue}">${prices.replace(/\s(?=−)/g, "&nbsp;")}</font>` : "" // keeps a number in the same line as its name
    noteFormat: Text.StyledText
    width: parent ? parent.width : 600
    kind: "plain"
    wraps: true
    isTold: true; isNoteTold: true
    binding: true // Enter alone must not choose an answer
    leads: true // a press that is held down chooses this answer and goes on
}
