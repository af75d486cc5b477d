/*
 * Counts a text up from zero by running a fraction from 0 to 1 and rewriting the text at each
 * step. Init stores the target and puts the zero on the text. Show and Show2 call the Init that
 * reads the text when no target is set, and hand CountUp a writer for one or two numbers.
 */
#include "ui/widgets/TextFX.h"

#include "data/constants/SoundId.h"
#include "engine/Log.h"
#include "engine/Number.h"
#include "ui/common/AudioManager.h"

#include <charconv>

namespace Kickvale {

using namespace engine;

TextFX::TextFX(Text text)
    : text(text), _presence(text, [this](bool isThere) {
          // The count sound must not outlast the text that it belongs to.
          if (!isThere && haveSound) AudioManager::Instance().StopSound(SoundId::EXPERIENCE_NUMBER);
      }) {}

bool TextFX::Init() {
    std::string shown = text.GetText();
    int number = 0;
    auto [rest, error] = std::from_chars(shown.data(), shown.data() + shown.size(), number);
    // Both tests are needed: an empty or too large number sets the error, while "12a" parses as 12
    // and leaves a rest.
    if (error != std::errc() || rest != shown.data() + shown.size()) {
        // "The text contains letters other than digits, so the effect cannot be played"
        LogError("文本中包含除数字外的其他字符，动效播放失败\n\"{}\"", shown);
        return false;
    }
    end = number;
    isInit = true;
    text.SetText("0");
    return true;
}

void TextFX::Init(int firstDigit, int secondDigit) {
    end = firstDigit;
    end1 = secondDigit;
    isInit = true;
    text.SetText("0(+0)");
}

void TextFX::Show() {
    // The target is copied, so a later Init does not change a running count. Rounding down shows
    // 25 at half way as 12, and 25 itself only at the end.
    if (isInit || Init()) CountUp([end = end](double part) { return std::to_string(ToInt(std::floor(end * part))); });
}

void TextFX::Show2() {
    if (isInit || Init())
        CountUp([end = end, end1 = end1](double part) {
            return fmt::format("{}(+{})", ToInt(std::floor(end * part)), ToInt(std::floor(end1 * part)));
        });
}

void TextFX::CountUp(std::function<std::string(double part)> write) {
    Motion motion;
    if (haveSound) motion.Call([] { AudioManager::Instance().PlaySound(SoundId::EXPERIENCE_NUMBER); });
    motion.Append(Count(text, 0, 1, time, [text = text, write](double part) { text.SetText(write(part)); }));
    motion.After(delay).Play();
}

} // namespace Kickvale
