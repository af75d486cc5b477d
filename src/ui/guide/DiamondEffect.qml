import QtQuick

// The point from which diamonds fly.
Item {}
