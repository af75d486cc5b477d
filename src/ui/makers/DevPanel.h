#pragma once

#include "engine/Log.h"
#include "framework/TableRow.h"
#include "ui/Screens.h"

#include <charconv>
#include <cmath>

namespace Kickvale {

// What a button of the panel does, and under which heading it stands.
struct DevCommand {
    std::string_view name;
    std::function<void()> run = {};  // empty: there is nothing to do yet
    std::function<bool()> isOn = {}; // only for a switch
};
struct DevCommands {
    std::string_view title;
    std::vector<DevCommand> commands;
    int career = 0; // the PlayModelType that they work in; 0: a footballer's and a coach's
};

class DevButton : public Layout {
public:
    static constexpr std::string_view File = "DevButton";
    using Layout::Layout;

    void Show(const DevCommand& command, int index);
    void SetState(bool works, bool isOn);

private:
    Button btn{*this, "btn"};
};

class DevGroup : public Layout {
public:
    static constexpr std::string_view File = "DevGroup";
    using Layout::Layout;

    void Show(const DevCommands& group, int index);
    void ShowStates(const DevCommands& group);

private:
    Text titleText{*this, "titleText"};
    Several<DevButton> buttons{*this, "buttons"};
};

// Many commands, and a field for what they need.
class DevPanel : public Panel<> {
protected:
    explicit DevPanel(std::string_view id) : Panel(id, "DevUI") {}

    void OnPropertiesSet() override { groups.SetData(_commands); }

    std::string GetInputString() const { return InputText.GetText(); }

    // The whole text as a number; nothing if it is not one.
    template <class Number>
    static std::optional<Number> Parse(std::string_view text) {
        Number number{};
        text = Tavo::TrimCell(text);
        auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
        bool isNumber = error == std::errc() && end == text.data() + text.size() && std::isfinite(double(number));
        return isNumber ? std::optional(number) : std::nullopt;
    }

    // For commands without a usual amount: if the text is no number, nothing happens and the log says why.
    template <class Number>
    static std::optional<Number> NumberIn(std::string_view text) {
        std::optional<Number> number = Parse<Number>(text);
        if (!number) engine::LogError("\"{}\" is no number", text);
        return number;
    }

    void OnSuccess();
    void Finish(); // success, and back to the game

    InputField InputText{*this, "inputText"};
    std::vector<DevCommands> _commands;

private:
    Several<DevGroup> groups{*this, "groups"};
};

} // namespace Kickvale
