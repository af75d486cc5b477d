#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

// The result of a course. Its experience can be doubled for diamonds; then `SkillCompleteDoubleUI` takes the place of
// this page in the queue of results.
class SkillCompleteUI : public QueuePanel<SkillCompleteProperties> {
public:
    SkillCompleteUI();

private:
    void OnPropertiesSet() override;
    void OnDouble();
    void SetAnswered(bool isAnswered) const; // false blocks all buttons while the purchase is under way

    Text titleText{*this, "titleText"};
    Image skillIconImage{*this, "skillIconImage"};
    View result{*this, "result"};
    PriceButton diamondBtn{*this, "diamondBtn"};
    Button btn{*this, "btn"}, closeBtn{*this, "closeBtn"};
};

// The result after the experience was doubled.
class SkillCompleteDoubleUI : public QueuePanel<SkillCompleteProperties> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    View result{*this, "result"};
};

} // namespace Kickvale
