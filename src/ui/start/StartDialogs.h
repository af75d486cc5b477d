#pragma once

#include "data/constants/Vocabulary.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "ui/Screens.h"

// The small screens around the start of the game. Each shows its texts and runs the action that it was given; an action
// may be empty.
namespace Kickvale {

// Asks whether the game may use its service, or the one that the player has joined. A no ends the game.
class UserPrivacyUI : public Window<UserPrivacyUIProperties> {
public:
    UserPrivacyUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();
    static void OnCancel();

    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"}, privacyBtn{*this, "privacyBtn"},
        agreementBtn{*this, "agreementBtn"};
};

// The texts about privacy, use and age.
enum class PrivacyType : int { Privacy, Agreement, Age };
struct UserPrivacyProperties {
    PrivacyType privacyType = PrivacyType::Privacy;
};
class UserPrivacyDetailUI : public Window<UserPrivacyProperties> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    View privacyText{*this, "privacyText"}, agreementText{*this, "agreementText"}, ageText{*this, "ageText"};
};

// Says that there is a newer version.
struct AskUpdateProperties {
    std::function<void()> confirmAction = {}, cancelAction = {};
};
class AskUpdateUI : public Panel<AskUpdateProperties> {
public:
    AskUpdateUI();

private:
    void OnPropertiesSet() override;

    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"}, closeBtn{*this, "closeBtn"};
};

// Says that this version is too old to be played.
struct ForceUpdateProperties {
    std::function<void()> action = {};
};
class ForceUpdateUI : public Panel<ForceUpdateProperties> {
public:
    ForceUpdateUI();

private:
    void OnPropertiesSet() override;

    Button updateBtn{*this, "updateBtn"};
};

// Says that the developers look for people.
struct RecruitProperties {
    std::string desText;
};
class RecruitUI : public Panel<RecruitProperties> {
public:
    RecruitUI();

private:
    void OnPropertiesSet() override { desText.SetText(Properties().desText); }

    Text desText{*this, "desText"}, emailText{*this, "emailText"};
    Button confirmBtn{*this, "confirmBtn"};
};

// Says that a mode is not open yet, and what opens it.
struct WarningUIProperties {
    int WarningType = PlayModelType::Coach;
};
class WarningUI : public Panel<WarningUIProperties> {
public:
    WarningUI();

private:
    void OnPropertiesSet() override;

    View coachTip{*this, "coachTip"}, versusTip{*this, "versusTip"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
