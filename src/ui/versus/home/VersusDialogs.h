#pragma once

#include "ui/common/QueuePanel.h"
#include "versus/club/VersusScreenProperties.h"

namespace Kickvale {

// A league among friends: all who enrol with the same six digits meet in it.
class VersusEnrollPswdUI : public Panel<> {
public:
    VersusEnrollPswdUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { pswdText.Focus(); }
    void OnUpdate() override;
    void OnConfirm();

    InputField pswdText{*this, "pswdText"};
    bool _tellsHow = false; // whether the steps for joining are shown
    int64_t _announced = 0; // when the league begins that he has read of
};

// Explains the first league.
class VersusRookieUI : public Panel<> {
public:
    VersusRookieUI();

private:
    void OnPropertiesSet() override;
};

// How leagues work.
class VersusLeagueIntroductionUI : public Panel<> {
public:
    VersusLeagueIntroductionUI();
};

// A notice of any length.
class VersusScrollTextTipUI : public QueuePanel<VersusScrollTextTipProperties> {
public:
    VersusScrollTextTipUI();

private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"}, desText{*this, "desText"};
};

} // namespace Kickvale
