#pragma once

#include "engine/screen/Screen.h"

namespace engine {

// Makes a screen known. One stands in every screen's source file, with properties to look at it alone
// (kickvale --show HelpTipsUI):
//
//     const ScreenEntry<HelpTipsUI> entry{ScreenIds::HelpTipsUI, [] { return HelpTipProperties{1001}; }};
//
// A sample that not every career can give is an std::optional.
class ScreenEntryBase {
public:
    using Sample = std::function<std::optional<std::any>()>;
    using Maker = std::function<std::unique_ptr<ScreenBase>()>;

    static const std::vector<const ScreenEntryBase*>& All();
    static const ScreenEntryBase* Find(std::string_view id);

    ScreenEntryBase(std::string_view id, Maker make, std::vector<Sample> samples);
    ~ScreenEntryBase();
    ScreenEntryBase(const ScreenEntryBase&) = delete;

    const std::string id;
    const Maker make;
    const std::vector<Sample> samples; // never empty: a screen without properties has one that says nothing
};

template <class T>
class ScreenEntry : public ScreenEntryBase {
public:
    template <class... Samples>
    explicit ScreenEntry(std::string_view id, Samples... samples)
        : ScreenEntryBase(id, [] { return std::make_unique<T>(); }, {Normal(samples)...}) {}

private:
    template <class P>
    static std::optional<std::any> Given(std::optional<P> properties) {
        return properties ? std::optional<std::any>(std::move(*properties)) : std::nullopt;
    }
    template <class P>
    static std::optional<std::any> Given(P properties) {
        return std::any(std::move(properties));
    }
    template <class Make>
    static Sample Normal(Make make) {
        return [make] { return Given(make()); };
    }
};

} // namespace engine
