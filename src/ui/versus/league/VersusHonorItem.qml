import QtQuick
import Look

TableRow {
    Face { id: face; visible: picture }
    NameCell { id: hornorTitle }
    Cell { id: hornorTime; width: 150; rank: "small" }
}
