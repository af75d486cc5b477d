import QtQuick
import Look

// The stamina of the footballer or coach who is played.
Gauge { color: fill < 0.2 ? Theme.low : fill < 0.5 ? Theme.fair : Theme.good }
