#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/AbilityLearnItem.h"

namespace Kickvale {

// He spends what he has learnt in his match, and leaves when nothing is left or nothing can be learnt. One button spends it
// as after the last match. In whichever career is played.
class PropertyUI : public QueuePanel<> {
public:
    explicit PropertyUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void OnShown() override { FocusNext(); }
    void OnAddAbility(int id);
    void ShowPoints();
    void FocusNext();
    bool MayLeave() const;
    void OnNext();
    void LearnAsBefore();

    Several<AbilityLearnItem> content{*this, "content"};
    Image portrait{*this, "portrait"};
    Text experienceText{*this, "experienceText"};
    View expPoint[4]{{*this, "expPoint1"}, {*this, "expPoint2"}, {*this, "expPoint3"}, {*this, "expPoint4"}};
    Button nextBtn{*this, "nextBtn"};
    Tween _counting, _leaving;
    int _learnt = 0; // the ability that he spent experience on last, mostly the next one too
};

} // namespace Kickvale
