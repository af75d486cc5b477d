#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/HonorAnimation.h"

namespace Kickvale {

// Honours that a turn has brought, one after another. A touch puts each away, to the others on the honours' page.
class HonorGetUI : public QueuePanel<HonorProperties> {
public:
    HonorGetUI();

private:
    void OnPropertiesSet() override;
    void OnHide() override;
    void ShowHonor(size_t index);
    void OnClose();
    void ShowNext();

    Text nameText{*this, "nameText"};
    Image honorImg{*this, "honorImg"};
    View stage{*this, "stage"}, words{*this, "words"}, plaque{*this, "plaque"};
    HonorAnimation _honour{honorImg, {*this, "halo"}, {*this, "haloGroup"}};
    std::vector<int> _ids; // those that the tables know
    size_t _index = 0;
    engine::Tween _pocket;
};

} // namespace Kickvale
