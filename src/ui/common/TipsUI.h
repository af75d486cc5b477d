#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// A toast: a short message that appears for a moment, then rises and fades. It leaves earlier when the player
// goes on.
class TipsUI : public Window<TipProperties> {
private:
    void OnPropertiesSet() override;
    void OnUpdate() override;
    void Leave();

    Group toast{*this, "toast"};
    Group background{*this, "background"};
    Text messageText{*this, "messageText"};
    Group tipObject{*this, "tipObject"};
    Text messageText1{*this, "messageText1"};
    Text messageText2{*this, "messageText2"};
    Tween _rise;
    double _since = 0;
    bool _isLeaving = false;
};

} // namespace Kickvale
