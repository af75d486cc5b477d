/*
 * Shows notices by raising UIOpenPanel with a screen's id and the properties for that screen;
 * nothing is drawn here.
 */
#include "data/common/Tips.h"

#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/Application.h"
#include "framework/EventManager.h"

namespace Kickvale {

using Tavo::EventManager;

void ErrorTips::Show(std::string msg) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties(std::move(msg)));
}

void ErrorTips::RequireNetworkError(std::function<void()> confirmAction) {
    SecondaryConfirmationProperties properties;
    // The reason is read at this moment, so NetwordErrorReason has to be set before the call.
    properties.description = Lang::Get(LangID::RequireNetworkError) + " [" + NetwordErrorReason + "]";
    // An empty function would leave the only button without an action, so quitting takes its
    // place.
    properties.confirmAction = confirmAction ? std::move(confirmAction) : engine::Application::Quit;
    properties.type = SecondaryConfirmationProperties::Type::NoCancel;
    properties.speaker = "Sprites/Object/silence";
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, properties);
}

void ErrorTips::DiamondNotEnoughError() { Show(LangID::ErrorDiamondNotEnough); }

void HelpTips::Show(int id) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::HelpTipsUI, HelpTipProperties{id});
}

} // namespace Kickvale
