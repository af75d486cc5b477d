#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/AbilityLearnItem.h"

namespace Kickvale {

// He spends what he has learnt in his match, and leaves when nothing is left or nothing can be learnt. In whichever career
// is played.
class PropertyUI : public QueuePanel<> {
public:
    explicit PropertyUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void OnAddAbility(int id);
    void ShowPoints();
    bool MayLeave() const;
    void OnNext();

    Several<AbilityLearnItem> content{*this, "content"};
    Text experienceText{*this, "experienceText"};
    View expPoint[4]{{*this, "expPoint1"}, {*this, "expPoint2"}, {*this, "expPoint3"}, {*this, "expPoint4"}};
    Button nextBtn{*this, "nextBtn"};
    Tween _counting;
};

} // namespace Kickvale
