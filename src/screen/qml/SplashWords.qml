import QtQuick
import Look

// The title and the texts of a great moment. A screen with several moments has one of these for each.
SplashLines {
    property alias title: titleText.text
    property alias text: line.text
    property alias note: noteText.text // a date, a name

    Paragraph { id: titleText; rank: "huge"; lineHeight: 0.95 }
    Paragraph { id: noteText; visible: text; rank: "title"; color: Theme.gold; Accessible.ignored: true } // read with the page
    Paragraph { id: line; visible: text; rank: "strong"; font.bold: false; color: Theme.textSoft }
}
