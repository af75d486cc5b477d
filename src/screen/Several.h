#pragma once

#include "engine/Log.h"
#include "screen/Layout.h"

namespace engine {

// A few parts of one kind, all visible at once: in a row, a column or a grid of the layout. When a part has been moved
// into another view, it and the parts after it are made anew.
template <class Part>
class Several {
public:
    Several(const Layout& layout, std::string_view id) : _place(layout, id) {}

    // Shows one part for each record, and makes or deletes parts as needed.
    template <class Records>
    void SetData(const Records& records) {
        size_t index = 0;
        for (const auto& record : records) {
            if (index < _parts.size() && _parts[index]->Parent() != _place) _parts.resize(index);
            if (index == _parts.size()) {
                _parts.push_back(std::make_unique<Part>(Part::File));
                _parts.back()->SetParent(_place);
                Layout::ThrowIfViewsAreMissing();
            }
            _parts[index]->SetOdd(index % 2 == 1);
            Guarded(Part::File, [&] { _parts[index]->Show(record, int(index)); });
            ++index;
        }
        _parts.resize(index);
    }

    Part& operator[](size_t index) { return *_parts[index]; }
    size_t Count() const { return _parts.size(); }

private:
    View _place;
    std::vector<std::unique_ptr<Part>> _parts;
};

} // namespace engine
