import QtQuick
import Look

// The offer of an extra training, after two matches in a row without the footballer.
LargeDialog {
    id: root

    title: "Four in the morning"
    accent: Theme.worldCup
    speaker: "coach"

    Paragraph {
        text: "The floodlights are on a timer, the dew is not. You want to play more often, and one man with a whistle thinks that this can be arranged before breakfast."
    }

    buttons: ActionButton { id: trainBtn; icon: "alarm"; text: "Set the alarm"; enterKey: true; sound: "" }
}
