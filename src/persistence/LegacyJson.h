#pragma once

#include "framework/Record.h"

namespace Kickvale {

// Records as the first versions stored them: text that names the members. Old saves still have this form.
class LegacyJson {
public:
    static std::string Write(const Tavo::RecordType& type, const void* record);

    // Unknown members are skipped, missing ones keep their defaults. Throws when the text is something else.
    static void Read(std::string_view text, const Tavo::RecordType& type, void* record);

    template <class T>
    static std::string Write(const T& record) {
        return Write(Tavo::RecordTypeOf<T>(), &record);
    }
    template <class T>
    static T Read(std::string_view text) {
        T record{};
        Read(text, Tavo::RecordTypeOf<T>(), &record);
        return record;
    }
};

} // namespace Kickvale
