import QtQuick
import Look

// His telephone has gone quiet.
LargeDialog {
    level: "results"

    title: "The phone does not ring"
    accent: Theme.poor
    speaker: "agent"

    Paragraph { rank: "strong"; text: "Twelve weeks without a bench, and nobody has asked for your number." }
    Paragraph { text: "I told everybody that you are considering your options. They said: good, let him consider. It is time to fold up the bench." }

    buttons: ActionButton { id: btn; text: "Check the battery"; enterKey: true }
}
