#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/AbilityLearnItem.h"

namespace Kickvale {

// Spends the experience of a match on abilities, in either career. The player can go on when none is left or nothing
// can be learnt. One button spends it in the same way as after the last match.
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
    void AskToChoose();

    Several<AbilityLearnItem> content{*this, "content"};
    Image portrait{*this, "portrait"};
    Text experienceText{*this, "experienceText"};
    View expPoint[4]{{*this, "expPoint1"}, {*this, "expPoint2"}, {*this, "expPoint3"}, {*this, "expPoint4"}};
    Button nextBtn{*this, "nextBtn"};
    Tween _counting, _leaving;
    int _learnt = 0; // the ability that last got experience; it keeps the focus
};

} // namespace Kickvale
