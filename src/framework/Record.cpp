#include "framework/Record.h"

#include <bit>

#include <msgpack.hpp>

namespace Tavo {

namespace {

constexpr size_t DeepestNesting = 64;
constexpr size_t MostMemory = 256 << 20; // for the members of one record with all that is in it

// --- Writing ---------------------------------------------------------------------------------------------------

struct Output {
    std::string& bytes;
    void write(const char* data, size_t size) { bytes.append(data, size); }
};

template <class Operation>
void Pack(std::string& bytes, Operation operation) {
    Output output{bytes};
    msgpack::packer<Output> packer(output);
    operation(packer);
}

// The library would store a whole value as an integer; a real member stays real.
template <class Bits>
void PackReal(std::string& bytes, char code, Bits bits) {
    bytes += code;
    for (int shift = sizeof(Bits) * 8 - 8; shift >= 0; shift -= 8) bytes += static_cast<char>(bits >> shift);
}

} // namespace

void RecordWriter::WriteNil() { _bytes += '\xc0'; }
void RecordWriter::WriteBool(bool value) { _bytes += value ? '\xc3' : '\xc2'; }
void RecordWriter::WriteFloat(float value) { PackReal(_bytes, '\xca', std::bit_cast<uint32_t>(value)); }
void RecordWriter::WriteDouble(double value) { PackReal(_bytes, '\xcb', std::bit_cast<uint64_t>(value)); }

void RecordWriter::WriteSigned(int64_t value) {
    Pack(_bytes, [=](auto& packer) { packer.pack_int64(value); });
}

void RecordWriter::WriteUnsigned(uint64_t value) {
    Pack(_bytes, [=](auto& packer) { packer.pack_uint64(value); });
}

void RecordWriter::WriteText(std::string_view text) {
    Pack(_bytes, [=](auto& packer) {
        packer.pack_str(static_cast<uint32_t>(text.size()));
        packer.pack_str_body(text.data(), static_cast<uint32_t>(text.size()));
    });
}

void RecordWriter::BeginArray(size_t size) {
    Pack(_bytes, [=](auto& packer) { packer.pack_array(static_cast<uint32_t>(size)); });
}

void RecordWriter::BeginMap(size_t size) {
    Pack(_bytes, [=](auto& packer) { packer.pack_map(static_cast<uint32_t>(size)); });
}

// --- Reading ---------------------------------------------------------------------------------------------------

namespace {

void Expect(bool right, const char* what) {
    if (!right) throw RecordError(std::string("a record holds something else than ") + what);
}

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

bool RecordValue::IsNil() const { return _object->is_nil(); }

bool RecordValue::Bool() const {
    Expect(_object->type == msgpack::type::BOOLEAN, "a yes or no");
    return _object->via.boolean;
}

double RecordValue::Real() const {
    Expect(_object->type == msgpack::type::FLOAT32 || _object->type == msgpack::type::FLOAT64, "a real number");
    return _object->via.f64;
}

int64_t RecordValue::Signed(int64_t lowest, int64_t highest) const {
    bool negative = _object->type == msgpack::type::NEGATIVE_INTEGER;
    if (!negative) return static_cast<int64_t>(Unsigned(static_cast<uint64_t>(highest)));
    Expect(_object->via.i64 >= lowest, "a number that fits");
    return _object->via.i64;
}

uint64_t RecordValue::Unsigned(uint64_t highest) const {
    Expect(_object->type == msgpack::type::POSITIVE_INTEGER, "a whole number");
    Expect(_object->via.u64 <= highest, "a number that fits");
    return _object->via.u64;
}

std::string_view RecordValue::Text() const {
    Expect(_object->type == msgpack::type::STR, "a text");
    return {_object->via.str.ptr, _object->via.str.size};
}

size_t RecordValue::ArraySize() const {
    Expect(_object->type == msgpack::type::ARRAY, "a list or record");
    return _object->via.array.size;
}

RecordValue RecordValue::Item(size_t index) const { return RecordValue(_object->via.array.ptr[index]); }

size_t RecordValue::MapSize() const {
    Expect(_object->type == msgpack::type::MAP, "a dictionary");
    return _object->via.map.size;
}

std::pair<RecordValue, RecordValue> RecordValue::Entry(size_t index) const {
    const msgpack::object_kv& entry = _object->via.map.ptr[index];
    return {RecordValue(entry.key), RecordValue(entry.val)};
}

void RecordReader::Claim(size_t count, size_t size) {
    constexpr size_t WithWhatItOwns = 4;
    _claimed += count * size * WithWhatItOwns;
    if (_claimed > MostMemory) throw RecordError("a record holds too much");
}

struct ParsedRecord::Handle {
    msgpack::object_handle parsed;
};

ParsedRecord::ParsedRecord(std::string_view bytes) {
    ClaimCheck check(bytes.size());
    size_t offset = 0;
    bool whole = !bytes.empty() && msgpack::parse(bytes.data(), bytes.size(), offset, check);
    if (!whole || offset != bytes.size()) // what is left over belonged to a list whose length is damaged
        throw RecordError("the record is damaged");
    try {
        _handle = std::make_unique<Handle>(msgpack::unpack(bytes.data(), bytes.size()));
    } catch (const std::exception&) {
        throw RecordError("the record is damaged");
    }
}

ParsedRecord::~ParsedRecord() = default;

RecordValue ParsedRecord::Root() const { return RecordValue(_handle->parsed.get()); }

} // namespace Tavo
