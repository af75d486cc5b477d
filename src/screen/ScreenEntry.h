#pragma once

#include "screen/Screen.h"

#include <source_location>

namespace engine {

// A screen's id, and the source file that registers it.
struct ScreenName {
    ScreenName(const std::convertible_to<std::string_view> auto& id,
               std::source_location file = std::source_location::current())
        : id(id), file(file.file_name()) {}

    std::string_view id, file;
};

// Registers a screen. Every screen's source file has one, with sample properties to look at it alone (kickvale --show
// HelpTipsUI):
//
//     const ScreenEntry<HelpTipsUI> entry{ScreenIds::HelpTipsUI, [] { return HelpTipProperties{1001}; }};
//
// When only some careers have something to show, the sample is an std::optional.
class ScreenEntryBase {
public:
    using Sample = std::function<std::optional<std::any>()>;
    using Maker = std::function<std::unique_ptr<ScreenBase>()>;

    static const std::vector<const ScreenEntryBase*>& All();
    static const ScreenEntryBase* Find(std::string_view id);

    ScreenEntryBase(const ScreenName& name, Maker make, std::vector<Sample> samples);
    ~ScreenEntryBase();
    ScreenEntryBase(const ScreenEntryBase&) = delete;

    bool LiesIn(std::string_view folder) const; // "ui/coach"

    const std::string id, file;
    const Maker make;
    const std::vector<Sample> samples; // never empty: a screen without properties has one empty sample

protected:
    // Tells the screen that is made next which id it has.
    static void SetIdOfNextScreen(std::string_view id) { ScreenBase::_idOfNext = id; }
};

template <class T>
class ScreenEntry : public ScreenEntryBase {
public:
    template <class... Samples>
    explicit ScreenEntry(const ScreenName& name, Samples... samples)
        : ScreenEntryBase(name, [id = std::string(name.id)] { return Make(id); }, {AsSample(samples)...}) {}

private:
    // A class that serves several ids is told which one it has.
    static std::unique_ptr<T> Make(std::string_view id) {
        SetIdOfNextScreen(id);
        if constexpr (std::constructible_from<T, std::string_view>) return std::make_unique<T>(id);
        else return std::make_unique<T>();
    }
    template <class P>
    static std::optional<std::any> AsAny(std::optional<P> properties) {
        return properties ? std::optional<std::any>(std::move(*properties)) : std::nullopt;
    }
    template <class P>
    static std::optional<std::any> AsAny(P properties) {
        return std::any(std::move(properties));
    }
    template <class Make>
    static Sample AsSample(Make make) {
        return [make] { return AsAny(make()); };
    }
};

} // namespace engine
