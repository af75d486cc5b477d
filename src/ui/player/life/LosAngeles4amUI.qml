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
    Fact { id: experience; icon: "trending_up"; label: "Experience" }
    Fact { id: abilitys; icon: "fitness_center"; label: qsTr("In one of", "names of abilities follow") }
    Fact { icon: "event_available"; label: "Better chances to play"; text: "for 3 weeks" }

    buttons: ActionButton { id: trainBtn; icon: "alarm"; text: "Set the alarm"; enterKey: true; sound: "" }
}
