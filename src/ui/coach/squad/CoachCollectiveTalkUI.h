#pragma once

#include "ui/coach/squad/DressingRoom.h"

namespace Kickvale {

// The coach may talk to the team after a poor match.
class CoachCollectiveTalkUI : public Panel<> {
public:
    CoachCollectiveTalkUI();

private:
    void OnPropertiesSet() override;

    DressingRoom room{*this, "room"};
    Button confirmBtn{*this, "confirmBtn"};
};

// The footballers quarrel in the dressing room, and the coach can end it.
class LockerRoomRiotUI : public Panel<> {
public:
    LockerRoomRiotUI();

private:
    void OnPropertiesSet() override;

    Text descriptionText{*this, "descriptionText"};
    DressingRoom room{*this, "room"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
