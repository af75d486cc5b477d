/*
 * Plays one script of the guide, chosen by `tutorialId`, with `index` as the step to be said.
 * StartTutorial sends a step to Say, which types it out; a touch in OnClick raises `index` and
 * calls StartTutorial again, and once the steps run out End saves the script and calls its `then`.
 * A follow-up may call PointAt, which sets `_target`, and from then on touches no longer lead on
 * until Say clears it. `_scene` holds the motion that a touch may finish early, while `_hint` and
 * `_bob` run beside it.
 */
#include "ui/guide/TutorialUI.h"

#include "data/common/AppEventManager.h"
#include "data/common/PlayModel.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Clock.h"
#include "framework/StringUtils.h"
#include "screen/Clips.h"
#include "screen/Markup.h"
#include "ui/common/AudioManager.h"
#include "ui/common/UIController.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/ScreenUtil.h"
#include "versus/club/VersusTutorialManager.h"

namespace Kickvale {

namespace {

// Each sample belongs to one mode.
template <int mode, TutorialId id>
std::optional<TutorialProperties> Sample() {
    return PlayModel::Type == mode ? std::optional(TutorialProperties{id}) : std::nullopt;
}
// Holds the function itself and not its result, so the mode is read when a sample is asked for.
template <TutorialId id>
constexpr auto Footballers = Sample<PlayModelType::Player, id>;

const ScreenEntry<TutorialUI> entry{ScreenIds::TutorialUI,
                                    Footballers<TutorialId::ClubEnter>,
                                    Footballers<TutorialId::TrainMessage>,
                                    Footballers<TutorialId::NextBtn>,
                                    Footballers<TutorialId::Train>,
                                    Footballers<TutorialId::RoutineTrain>,
                                    Sample<PlayModelType::Coach, TutorialId::CoachStart>,
                                    Sample<PlayModelType::Versus, TutorialId::VersusStart>,
                                    Sample<PlayModelType::Versus, TutorialId::VersusOperate>};

constexpr double BandTime = 0.3;
constexpr std::string_view Dots = "…"; // Chinese and Japanese write them twice

// Without a current person the text comes back with nothing filled in. A position that the table
// lacks becomes an empty word.
std::string Words(LangID text) {
    const Person* person = Person::Current();
    if (!person) return Lang::Get(text);
    const auto* position = FindConfig<PositionConfigTable>(CareerMode::Current().Position());
    auto green = [](const std::string& words) { return ColorString::GetColorString("#00FF00", words); };
    return Lang::Get(
        text, {{"UserName", green(person->Name())}, {"Position", green(position ? position->name() : std::string())}});
}

} // namespace

TutorialUI::TutorialUI() {
    btn.OnClick([this] { OnClick(); });
    leaveBtn.OnClick([this] { LeaveGuide(); });
    nextBtn.OnClick([this] { OnNext(); });
    trainBtn.OnClick([this] { OnTrainUIOpen(); });
    versusEnrollBtn.OnClick([this] { OnVersusEnroll(); });
    versusFriendsBtn.OnClick([this] { OnVersusFriends(); });
    versusMarketBtn.OnClick([this] { EndVersusTutorial(true); });
    Listen(EventConfig::UIOpenPanel, [this](const EventArgs& args) { CloseForNews(args.Get<std::string>(0)); });
    Listen(EventConfig::VersusEnrollResult, [this](const EventArgs& args) { OnVersusEnrollResult(args.Get<bool>(0)); });
}

void TutorialUI::OnPropertiesSet() {
    constexpr double Dim = 0.7, DimTime = 0.5;
    // Counts from 1, and starts again whenever the guide is given a script.
    index = 1;
    bool isNewCareer = Properties().tutorialId == TutorialId::GameStart;
    background.SetAlpha(isNewCareer ? Dim : 0); // else the hub would be seen for a moment after the form
    Fade(background, Dim, DimTime).Play();
    StartTutorial();
}

// Cancels all that would still follow, because the player may leave the career.
void TutorialUI::OnHide() {
    // `_scene` matters most here, because the saving and the follow-up in End hang on its last
    // call.
    for (const Tween& motion : {_scene, _hint, _bob}) motion.Kill();
}

// Keeps the light and the button to enrol on their part of the hub, which moves when the window changes its size.
void TutorialUI::OnUpdate() {
    // A part with its centre at 300 and a height of 80 gives a band from 260 to 340.
    double middle = _below.Center().y, half = _below.Size().y / 2;
    background.Set("litFrom", middle - half);
    background.Set("litTo", _target ? 0 : middle + half);
    versusEnrollPanel.Set("buttonY", middle - half);
}

void TutorialUI::StartTutorial() {
    auto script = std::find_if(scripts.begin(), scripts.end(),
                               [this](const Script& script) { return script.id == Properties().tutorialId; });
    if (script == scripts.end()) return Hide();
    AppEventManager::CompleteGuide(script->name, {{"guide_int_id", static_cast<int>(script->id)},
                                                  {"guide_desc", std::string(script->description)}});
    // With two steps, `index` 1 and 2 say steps 0 and 1; `index` 3 gives step 2, which is past the
    // end, so End runs.
    size_t step = size_t(index) - 1;
    // A script without steps goes straight to its `then` and nothing is saved here, so whatever
    // handles the press has to call Save. Both this line and End call `then` unchecked, so a
    // script must name one.
    if (script->steps.empty()) (this->*script->then)();
    else if (step < script->steps.size()) Say(script->steps[step]);
    else End(*script);
}

void TutorialUI::OnClick() {
    constexpr double DoubleClick = 0.5;
    // Must come first: a touch while the letters still run only finishes them, and neither raises
    // `index` nor counts for the double click.
    if (_scene.IsRunning()) return _scene.Complete();
    // At the market step a touch beside the button ends the guide too, only without opening the
    // market.
    if (_target == versusMarketBtn) return EndVersusTutorial(false);
    if (_target) {
        PlayClip(_target, engine::Clip::Flash);
        return;
    }
    double now = engine::Clock::Time();
    // After a step at 10.0 s a touch at 10.3 s is dropped and one at 10.5 s counts. Dropped
    // touches leave the stored time alone, so quick tapping cannot block the guide for longer.
    if (now < lastClickTimeSec + DoubleClick) return;
    lastClickTimeSec = now;
    ++index;
    StartTutorial();
}

void TutorialUI::Say(const std::vector<LangID>& texts) {
    constexpr double Hint = 0.8, HintTime = 2;
    // `normalGo` is not in this list, because the card stays up from one step to the next.
    for (const View& part : {nextBtnGo, trainGo, dateRT, versusEnrollPanel, versusMarketPanel}) part.SetActive(false);
    // Has to be cleared before the call of OnUpdate below, which reads it to place the light.
    _target = {};
    // Killed before the text is made clear, or the old fade would bring it back during the new
    // talk.
    _hint.Kill();
    continueText.SetAlpha(0);
    bool isAboutMail = Properties().tutorialId == TutorialId::TrainMessage;
    messageArrow.SetActive(isAboutMail);
    const engine::ScreenBase* hub = UIController::Instance().GetScreenById(ScreenIds::MainUI);
    _below = isAboutMail && hub ? View(*hub, "mail") : View();
    OnUpdate();
    AudioManager::Instance().PlaySound(SoundId::TUTORIAL_TEXT);
    Motion talk;
    // Only the first step unfolds the card, and the typing is appended so that it waits for that.
    // Later steps find the card open.
    if (index == 1) {
        normalGo.SetActive(true);
        blueTextBack.SetScale({1, 0});
        talk.Append(ScaleY(blueTextBack, 1, BandTime).With(Ease::OutQuint));
    }
    // The hint is kept out of `_scene`. Otherwise a touch during its two seconds would merely
    // finish the fade instead of leading on.
    _scene = talk.Append(Type(texts)).Call([this] { _hint = Fade(continueText, Hint, HintTime).Play(); }).Play();
}

// Shows the texts letter by letter. All their words are there from the start, so that the card has its full height.
Motion TutorialUI::Type(const std::vector<LangID>& texts) {
    // A text of two letters with dots at its end takes 2 × 0.05 s, then three times 0.4 + 0.1 s,
    // so 1.6 s in all.
    constexpr double Letter = 0.05, BetweenTexts = 0.2, BeforeDot = 0.4, DotTime = 0.1;
    Motion typing;
    _words.clear();
    auto type = [&](const std::string& more, double seconds) {
        // Letters are counted over the whole talk: if the first text has 20, the second runs on
        // from 20 and the first stays visible.
        int from = engine::CountLetters(_words);
        _words += more;
        // Runs long after this method has returned, so it captures only `this` and reads the
        // finished `_words`. The small addition keeps a count such as 6.9999999 from being cut to
        // 6.
        auto show = [this](double letters) { tutorialText.SetText(engine::Revealed(_words, int(letters + 1e-6))); };
        typing.Append(Count(tutorialText, from, engine::CountLetters(_words), seconds, show).With(Ease::Linear));
    };
    for (size_t i = 0; i < texts.size(); ++i) {
        std::string words(i > 0 ? Tavo::StringUtils::SpaceAfter(_words) : "");
        words += Words(texts[i]);
        // Noted before the loop strips the dots. However often the sign is repeated, it is typed
        // as three single dots with a pause before each.
        bool isDotted = words.ends_with(Dots);
        while (words.ends_with(Dots)) words.resize(words.size() - Dots.size());
        type(words, Letter * engine::CountLetters(words));
        for (int dot = 0; isDotted && dot < 3; ++dot) {
            typing.Pause(BeforeDot);
            type(". ", DotTime);
        }
        if (i + 1 < texts.size()) typing.Pause(BetweenTexts);
    }
    tutorialText.Set("whole", _words);
    tutorialText.SetText(engine::Revealed(_words, 0));
    return typing;
}

// Saves the step and starts what follows at the same moment: a player who quits in between would otherwise have no club
// and no guide.
void TutorialUI::End(const Script& script) {
    _hint.Kill();
    messageArrow.SetActive(false);
    // The reference to `script` may outlive this call, because it points into the static
    // `scripts`.
    _scene = ScaleY(blueTextBack, 0, BandTime)
                 .With(Ease::OutQuint)
                 .Call([this, &script] {
                     // Comes before `then`, which may start another talk that shows the card
                     // again.
                     normalGo.SetActive(false);
                     Save(script.id);
                     (this->*script.then)();
                 })
                 .Play();
}

void TutorialUI::Save(TutorialId id) {
    // Relies on the order of the ids: those before VersusStart belong to TutorialManager, that one
    // and those after it to VersusTutorialManager. A new id must be placed accordingly.
    if (id < TutorialId::VersusStart) TutorialManager::Instance().Save(id);
    else VersusTutorialManager::Instance().Save(id);
}

// Shows one part of the guide, in which only `target` can be pressed.
void TutorialUI::PointAt(const Button& target, const View& part, const View& arrow) {
    // Leaves at most one of the six on, so a caller that wants a second one beside `part` must
    // switch it on afterwards.
    for (const View& each : {normalGo, nextBtnGo, trainGo, dateRT, versusEnrollPanel, versusMarketPanel})
        each.SetActive(each == part);
    _target = target;
    // The old motion is stopped and the arrow put back first, so that a repeated call starts from
    // the arrow's own place and not from wherever it had swung.
    _bob.Kill();
    arrow.SetOffset({});
    _bob = AnimationUtil::Arrow(arrow, 30, 10, 0.5);
}

} // namespace Kickvale
