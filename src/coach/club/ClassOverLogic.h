#pragma once

namespace Kickvale {

// The board's letters to a coach who may soon be dismissed. TriggerFire dismisses him, after one of his matches.
class ClassOverLogic {
public:
    static void SendMessage(); // once a week
};

} // namespace Kickvale
