/*
 * Reveals the winner of a yearly honour. OnPropertiesSet fills the panel and hides the outcome,
 * then starts the roulette of names and, beside it, the _verdict sequence that uncovers the
 * outcome when the names have stopped. OnHide kills that sequence, because its last step still
 * writes to this panel.
 */
#include "ui/career/season/WorldHonorRewardUI.h"

#include "data/constants/HonorId.h"
#include "data/constants/LangID.h"
#include "ui/career/season/WorldHonours.h"
#include "ui/modes/CareerMode.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

const ScreenEntry<WorldHonorRewardUI> entry{
    ScreenIds::WorldHonorRewardUI,
    [] {
        return WorldHonorRewardProperties{WorldHonours::Sample(HonorId::WORLD_PLAYER), true,
                                          CareerPort::Current().GetID()};
    },
    [] {
        return WorldHonorRewardProperties{WorldHonours::Sample(HonorId::EUROPE_MVP), true, 10511010};
    }};

std::string WinnerOf(int id) {
    bool isOwn = id == CareerPort::Current().GetID();
    return isOwn ? CareerPort::Current().Name() : CareerMode::Current().WinnerOf(id);
}

} // namespace

WorldHonorRewardUI::WorldHonorRewardUI() {
    Button(*this, "btn").OnClick([this] {
        // A click while the sequence runs cuts it short: the names end and the verdict jumps to
        // its last state. A click after that finishes.
        if (!_verdict.IsRunning()) return Finish();
        _roulette.End();
        _verdict.Complete();
    });
}

void WorldHonorRewardUI::OnPropertiesSet() {
    const WorldHonorRewardProperties& award = Properties();
    HonorText honour = WorldHonours::TextOf(award.ConfigId);
    std::string year = std::to_string(WorldHonours::YearOf(award.ConfigId));
    honorIcon.SetPicture(honour.icon);
    congratulationsText.SetText(
        Lang::Get(LangID::UIWorldHonorGetContent, {{"HonorName", honour.name}, {"Year", year}}));

    // Sorry is for a user who was on the list and lost. If he wasn't on it and another man wins,
    // neither text is active.
    bool isOwn = award.PlayerId == CareerPort::Current().GetID(), isSorry = award.UserIn && !isOwn;
    std::string winner = WinnerOf(award.PlayerId);
    nameText.SetText(winner);
    Set("winner", winner);
    Set("isOwn", isOwn);
    sorryText.SetActive(isSorry);
    ownText.SetActive(isOwn);
    for (const View& text : {sorryText, ownText}) text.SetAlpha(0);
    // Held back until the last step of the sequence, so that the page doesn't give the result
    // away.
    Set("isYours", false);
    Set("face", WorldHonours::FaceOf(award.PlayerId));
    winnerImage.SetAlpha(0); // until the name stands still
    _roulette.Play(winner);
    // The pause is as long as the roulette's showTime. Then text and picture fade in together
    // within 0.3, and `isYours` follows.
    _verdict = engine::Motion(nameText)
                   .Pause(_roulette.showTime)
                   .Append(Fade(isOwn ? ownText : sorryText, 1, 0.3))
                   .Join(Fade(winnerImage, 1, 0.3))
                   .Call([this, isOwn] { Set("isYours", isOwn); })
                   .Play();
}

void WorldHonorRewardUI::OnShown() { WorldHonours::PlayFanfare(Properties().ConfigId, true); }

} // namespace Kickvale
