import QtQuick
import Look

// Something has happened, and it wants an answer. There is no way round it.
LargeDialog {
    level: "results"
    accent: Theme.versus
    closable: false

    Paragraph { id: des; lineHeight: 1.2 }
    Column { id: optionBtns; width: parent.width; spacing: 12 }
}
