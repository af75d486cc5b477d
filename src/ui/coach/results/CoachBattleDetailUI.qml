import QtQuick
import Look

MatchSheet {
    CoachMatchCard { id: own }
}
