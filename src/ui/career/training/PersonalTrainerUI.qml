import QtQuick
import Look

LargeDialog {
    accent: Theme.good

    Column { id: trainerBtns; width: parent.width; spacing: 14 }
}
