#include "ui/player/cups/WorldCupCallUpUI.h"

#include "competitions/LeagueManager.h"
#include "data/world/CareerPort.h"
#include "engine/screen/Clips.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

WorldCupCallUpProperties Say(LangID des, LangID callUp) { return {Lang::Get(des), Lang::Get(callUp)}; }

const ScreenEntry<WorldCupCallUpUI> entry{ScreenIds::WorldCupCallUpUI,
                                          [] { return Say(LangID::WCLTeamBeginCallup, LangID::InWCLTeam); },
                                          [] { return Say(LangID::WCLTeamBeginCallup, LangID::OutWCLTeam); },
                                          [] { return Say(LangID::WCLTeamIn, LangID::WishWCLTeamCallup); },
                                          [] {
                                              return WorldCupCallUpProperties{{}, Lang::Get(LangID::WCLTeamOut)};
                                          }};

} // namespace

WorldCupCallUpUI::WorldCupCallUpUI() : QueuePanel(ScreenIds::WorldCupCallUpUI) {}

void WorldCupCallUpUI::OnPropertiesSet() {
    const WorldCupLeague* cup = LeagueManager::Instance().GetWorldCupLeague();
    bool isCountryIn = cup && cup->IsUserCountryIn(), isCalledUp = CareerPort::Current().IsInWorldCup();
    Set("picture", isCalledUp    ? "Sprites/Splash/called_up"
                   : isCountryIn ? "Sprites/Splash/world_cup"
                                 : "Sprites/Splash/television");
    Set("isCalledUp", isCalledUp);
    flag.SetPicture(ResPath::NATIONALTEAM_ICON, CareerPort::Current().NationTeamId());
    desText.SetText(Properties().des);
    desText.SetActive(!Properties().des.empty());
    callUpText.SetText(Properties().callUp);
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
}

// The shirt is his: that is worth a cheer.
void WorldCupCallUpUI::OnShown() {
    if (!CareerPort::Current().IsInWorldCup()) return;
    engine::PlayClip(flag, engine::Clip::Crown);
    AudioManager::Instance().PlaySound(SoundId::TEAM_PROMOTE);
}

} // namespace Kickvale
