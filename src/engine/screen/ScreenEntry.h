#pragma once

#include "engine/screen/Screen.h"

namespace engine {

// Makes a screen known. One stands in every screen's source file, with properties to look at it alone
// (kickvale --show HelpTipsUI):
//
//     const ScreenEntry<HelpTipsUI> entry{ScreenIds::HelpTipsUI, [] { return HelpTipProperties{1001}; }};
class ScreenEntryBase {
public:
    using Sample = std::function<std::any()>;
    using Maker = std::function<std::unique_ptr<ScreenBase>()>;

    static const std::vector<const ScreenEntryBase*>& All();
    static const ScreenEntryBase* Find(std::string_view id);

    ScreenEntryBase(std::string_view id, Maker make, std::vector<Sample> samples);
    ~ScreenEntryBase();
    ScreenEntryBase(const ScreenEntryBase&) = delete;

    const std::string id;
    const Maker make;
    const std::vector<Sample> samples;
};

template <class T>
class ScreenEntry : public ScreenEntryBase {
public:
    template <class... Samples>
    explicit ScreenEntry(std::string_view id, Samples... samples)
        : ScreenEntryBase(id, [] { return std::make_unique<T>(); }, {Sample(samples)...}) {}
};

} // namespace engine
