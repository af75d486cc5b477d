#include "ui/player/cups/WorldCupCallUpUI.h"

#include "competitions/worldcup/WCLConst.h"
#include "data/constants/LangID.h"
#include "data/world/CareerPort.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

WorldCupCallUpProperties Say(LangID des, LangID callUp) { return {Lang::Get(des), Lang::Get(callUp)}; }

const ScreenEntry<WorldCupCallUpUI> entry{ScreenIds::WorldCupCallUpUI,
                                          [] {
                                              CareerPort::Current().SetNationNum(9);
                                              return Say(LangID::WCLTeamBeginCallup, LangID::InWCLTeam);
                                          },
                                          [] {
                                              CareerPort::Current().SetNationNum(0);
                                              return Say(LangID::WCLTeamBeginCallup, LangID::OutWCLTeam);
                                          },
                                          [] { return Say(LangID::WCLTeamIn, LangID::WishWCLTeamCallup); },
                                          [] {
                                              return WorldCupCallUpProperties{{}, Lang::Get(LangID::WCLTeamOut)};
                                          }};

} // namespace

WorldCupCallUpUI::WorldCupCallUpUI() {}

void WorldCupCallUpUI::OnPropertiesSet() {
    const CareerPort& career = CareerPort::Current();
    const std::string& news = Properties().callUp;
    bool isCalledUp = news == Lang::Get(LangID::InWCLTeam), mayHope = news == Lang::Get(LangID::WishWCLTeamCallup);
    Set("isCalledUp", isCalledUp);
    Set("scene", isCalledUp                              ? ""
                 : mayHope                               ? "world_cup"
                 : news == Lang::Get(LangID::OutWCLTeam) ? "no_call"
                                                         : "not_there");
    Set("thing", mayHope ? "Sprites/HonorIcon/201" : "");
    int team = career.NationTeamId(); // small countries have none
    if (isCalledUp) shirt.Show(fmt::format("Sprites/NationalShirt/{}", team), career.Name(), career.NationNum());
    flag.SetActive(team > 0 && !isCalledUp);
    if (team > 0) flag.SetPicture(ResPath::NATIONALTEAM_ICON, team);
    desText.SetText(Properties().des);
    desText.SetActive(!Properties().des.empty());
    callUpText.SetText(Properties().callUp);
    bool wasPassedOver = news == Lang::Get(LangID::OutWCLTeam);
    helpText.SetActive(mayHope || wasPassedOver);
    helpText.SetText(Lang::Get(LangID::CallUpNeedsLevels, {{"Need", std::to_string(WCLConst::PlayerCallUpLevel)},
                                                           {"Count", std::to_string(career.GetTotalAbilityLevel())}}));
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
}

void WorldCupCallUpUI::OnShown() {
    if (Is("isCalledUp")) AudioManager::Instance().PlaySound(SoundId::TEAM_PROMOTE);
}

} // namespace Kickvale
