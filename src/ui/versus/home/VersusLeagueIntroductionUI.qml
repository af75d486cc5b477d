import QtQuick
import Look

LargeDialog {
    accent: Theme.versus
    speaker: "board"

    component Words: Paragraph { horizontalAlignment: Text.AlignLeft; color: Theme.textSoft }
    component Chapter: Column { width: parent.width }

    Column {
        width: parent.width
        spacing: Theme.gap

        Chapter { Heading { id: leagueTitle1 } Words { id: leagueContent1 } }
        Chapter { Heading { id: leagueTitle2 } Words { id: leagueContent2 } }
        Chapter { Heading { id: leagueTitle3 } Words { id: leagueContent3 } }
        Chapter { Heading { id: leagueTitle4 } Words { id: leagueContent4 } }
    }
}
