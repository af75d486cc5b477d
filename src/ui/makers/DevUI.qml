import QtQuick
import Look

GeneratedPanel {
    title: "For developers"

    pinned: InputBox { id: inputText; width: parent.width; placeholder: "What the button needs: 50, -50, 20270801, 3,7" }

    Column { id: groups; width: parent.width; spacing: Theme.gap }
}
