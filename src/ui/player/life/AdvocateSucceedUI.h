#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/Screens.h"

namespace Kickvale {

// An endorsement is signed and paid.
class AdvocateSucceedUI : public Panel<AdvoacteSucceedProperties> {
public:
    AdvocateSucceedUI();

private:
    void OnPropertiesSet() override;

    Text result{*this, "result"}, contentText{*this, "contentText"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
