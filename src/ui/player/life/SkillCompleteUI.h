#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

// A skill training is over. Its experience can be doubled; then the next screen tells that, and pays the queue.
class SkillCompleteUI : public QueuePanel<SkillCompleteProperties> {
public:
    SkillCompleteUI();

private:
    void OnPropertiesSet() override;
    void OnDouble();
    void SetAnswered(bool isAnswered) const; // nothing can be pressed meanwhile

    Text titleText{*this, "titleText"};
    Image skillIconImage{*this, "skillIconImage"};
    View result{*this, "result"};
    PriceButton diamondBtn{*this, "diamondBtn"};
    Button btn{*this, "btn"}, closeBtn{*this, "closeBtn"};
};

// The same after the experience was doubled.
class SkillCompleteDoubleUI : public QueuePanel<SkillCompleteProperties> {
public:
    SkillCompleteDoubleUI();

private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    View result{*this, "result"};
};

} // namespace Kickvale
