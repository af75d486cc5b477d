#pragma once

#include "engine/Frame.h"
#include "framework/Singleton.h"

#include <functional>
#include <vector>

namespace Kickvale {

// An object that can save itself. It calls AutoSave::Add whenever it has changed.
class ISaveObject {
public:
    ISaveObject() = default;
    virtual ~ISaveObject();
    ISaveObject(const ISaveObject&) = delete;
    ISaveObject& operator=(const ISaveObject&) = delete;

    virtual void Save() = 0;

    bool IsDirty = false;
};

// For a thing to save that has no class of its own.
struct Saver : ISaveObject {
    explicit Saver(std::function<void()> save) : save(std::move(save)) {}
    void Save() override { save(); }
    std::function<void()> save;
};

// Saves in the next frame everything that has changed: each object once, in the order of their calls to Add.
class AutoSave : public Tavo::Singleton<AutoSave> {
public:
    ~AutoSave();

    static void Add(ISaveObject& saveObject);

    // Saves now. To be called before the objects are emptied, and at the end of the program.
    void SaveAll();

    static bool IsHeld() { return _holds > 0; } // what changes now reaches the disk later

private:
    friend class ISaveObject;
    friend class SaveHold;
    static inline int _holds = 0;
    std::vector<ISaveObject*> _saveObjectList;
    engine::FrameHook _frame{engine::Phase::Updates, [this] { SaveAll(); }};
};

// While one of these exists nothing is saved, so that all changes made meanwhile reach the disk together or not at all.
class SaveHold {
public:
    SaveHold() { ++AutoSave::_holds; }
    ~SaveHold() { --AutoSave::_holds; }
    SaveHold(const SaveHold&) = delete;
    SaveHold& operator=(const SaveHold&) = delete;
};

} // namespace Kickvale
