import QtQuick
import Look

TableRow {
    NameCell { id: hornorTitle }
    Cell { id: hornorTime; width: 150; rank: "small" }
}
