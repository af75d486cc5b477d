import QtQuick
import Look

// Buttons that belong together, two in a row.
Sheet {
    Heading { id: titleText; accent: Theme.versus }
    Grid { id: buttons; width: parent.width; columns: 2; spacing: 10 }
}
