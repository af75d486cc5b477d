import QtQuick
import Look

// What the player risks when his club trusts him less.
Paragraph {
    property bool isJudged: false // a coach, who can lose his job; a footballer can only lose his place

    rank: "small"
    text: isJudged ? qsTr("The less the board trusts you, the sooner bad results cost your job. At 0 points, one match without a win is enough.")
                   : qsTr("Below 85 points of trust you can be left out of matches. 2 points come back each week.")
}
