import QtQuick

// Where diamonds fly from.
Item {}
