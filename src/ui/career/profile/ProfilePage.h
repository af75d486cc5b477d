#pragma once

#include "ui/widgets/AbilityRows.h"
#include "ui/widgets/CareerDesk.h"

namespace Kickvale {

// The profile in either career: the user's club, his money, and what he can do.
class ProfilePage : public Panel<> {
protected:
    ProfilePage();

    void OnPropertiesSet() override;
    void ShowDesk() { desk.Show(GetEarnings()); }
    virtual Earnings GetEarnings() const = 0;

private:
    CareerDesk desk{*this, "desk"};
    Several<AbilityItem> content{*this, "content"};
};

} // namespace Kickvale
