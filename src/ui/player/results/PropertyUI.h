#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/AbilityLearnItem.h"

namespace Kickvale {

// The footballer spends what he has learnt in his match. He leaves when nothing is left, or nothing can be learnt.
class PropertyUI : public QueuePanel<> {
public:
    PropertyUI();

private:
    void OnPropertiesSet() override;
    void OnAddAbility(int id, int level, int exp);
    void ShowPoints(int count);
    void OnNext();

    Several<AbilityLearnItem> content{*this, "content"};
    Text experienceText{*this, "experienceText"};
    View expPoint[4]{{*this, "expPoint1"}, {*this, "expPoint2"}, {*this, "expPoint3"}, {*this, "expPoint4"}};
    Button nextBtn{*this, "nextBtn"};
    Tween _counting;
};

} // namespace Kickvale
