/*
 * Ties a button to the favours of the current Person.
 */
#include "ui/widgets/FavourButton.h"

#include "career/person/Person.h"
#include "data/common/GlobalizationResource.h"

namespace Kickvale {

void FavourButton::OnFavour(std::string_view place, std::function<void()> take) const {
    // The count is passed as a function, so it is read when asked for, not when the button is
    // connected.
    OnClick(
        RewardVideoAdManager::VideoBtn(place, std::move(take), [] { return Person::Current()->GetFavourCount() > 0; }));
}

void FavourButton::ShowFavours() const {
    const Person& person = *Person::Current();
    int64_t next = person.GetNextFavourTime();
    Set("favours", person.GetFavourCount());
    // A next time of 0 gives an empty text instead of a date.
    Set("next", next ? GlobalizationResource::GetDateString(next) : std::string());
}

} // namespace Kickvale
