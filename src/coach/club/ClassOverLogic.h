#pragma once

namespace Kickvale {

// The board's letters to a coach who may soon have to go. TriggerFire decides that after his matches.
class ClassOverLogic {
public:
    static void SendMessage(); // once a week
};

} // namespace Kickvale
