#pragma once

#include "ui/coach/squad/DressingRoom.h"

namespace Kickvale {

// After a poor match his men want to hear something.
class CoachCollectiveTalkUI : public Panel<> {
public:
    CoachCollectiveTalkUI();

private:
    void OnPropertiesSet() override;

    DressingRoom room{*this, "room"};
    Button confirmBtn{*this, "confirmBtn"};
};

// The dressing room is in uproar, and he can step in.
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
