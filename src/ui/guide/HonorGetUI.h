#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/HonorAnimation.h"

namespace Kickvale {

// Shows the honours that were won in a turn, one after another. A touch sends each to the honours' page.
class HonorGetUI : public QueuePanel<HonorProperties> {
public:
    HonorGetUI();

private:
    void OnPropertiesSet() override;
    void OnHide() override;
    void ShowHonor(size_t index);
    void OnClose();
    void ShowNext();

    Text nameText{*this, "nameText"}, whatForText{*this, "whatForText"};
    Image honorImg{*this, "honorImg"};
    View stage{*this, "stage"}, words{*this, "words"}, plaque{*this, "plaque"};
    HonorAnimation _honour{honorImg, {*this, "halo"}, {*this, "haloGroup"}};
    std::vector<int> _ids; // only ids that the tables have
    size_t _index = 0;
    engine::Tween _flight;
};

} // namespace Kickvale
