#include "framework/Record.h"

namespace Tavo {

namespace {

constexpr size_t DeepestNesting = 64;

// Adds up what lists and dictionaries claim to hold. Every element takes at least a byte, so a sound file never
// claims more than it has bytes; a damaged length is found here, before memory is taken for it.
struct ClaimCheck : msgpack::null_visitor {
    explicit ClaimCheck(size_t size) : left(size) {}

    bool start_array(uint32_t count) { return Claim(count); }
    bool start_map(uint32_t count) { return Claim(size_t{count} * 2); }
    bool end_array() { return --depth, true; }
    bool end_map() { return --depth, true; }

    bool Claim(size_t count) {
        if (count > left || ++depth > DeepestNesting) return false;
        left -= count;
        return true;
    }
    void parse_error(size_t, size_t) { throw RecordError("the record is damaged"); }
    void insufficient_bytes(size_t, size_t) { throw RecordError("the record is cut off"); }

    size_t left;
    size_t depth = 0;
};

} // namespace

msgpack::object_handle ParseRecord(std::string_view bytes) {
    ClaimCheck check(bytes.size());
    size_t offset = 0;
    if (bytes.empty() || !msgpack::parse(bytes.data(), bytes.size(), offset, check))
        throw RecordError("the record is damaged");
    try {
        return msgpack::unpack(bytes.data(), bytes.size());
    } catch (const std::exception&) {
        throw RecordError("the record is damaged");
    }
}

} // namespace Tavo
