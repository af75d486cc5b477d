#pragma once

#include "engine/Scene.h"

#include <atomic>
#include <memory>

namespace Tavo {

// Destroys every plain singleton, the youngest first; the next use makes a new one. The program does this at its end,
// and a test does it to begin a new run.
class Singletons {
public:
    static void End();

private:
    template <class T>
    friend class Singleton;
    static void* Make(std::atomic<void*>& instance, void* (*make)(), void (*end)(void*));
};

// A service that is made on first use, from any thread, and kept for the life of the process. Every file that calls
// Instance compiles its constructor and destructor, so a large service defines them in its source file.
template <class T>
class Singleton {
public:
    static T& Instance() {
        void* instance = _instance.load(std::memory_order_acquire);
        return *static_cast<T*>(instance ? instance : Make());
    }

private:
    static void* Make() {
        return Singletons::Make(
            _instance, []() -> void* { return new T; },
            [](void* instance) { std::default_delete<T>()(static_cast<T*>(instance)); });
    }

    static inline std::atomic<void*> _instance = nullptr;
};

// A service that lives as a component. Instance is null before the start-up has made it; a later one replaces it.
template <class T>
class TavoSingleton : public engine::Component {
public:
    static T* Instance() { return _instance; }

    ~TavoSingleton() override {
        if (_instance == this) _instance = nullptr;
    }

protected:
    void OnCreate() override { _instance = static_cast<T*>(this); }

private:
    static inline T* _instance = nullptr;
};

// A service that is found or made when it is asked for; a second copy removes itself.
template <class T>
class SceneSingleton : public engine::Component {
public:
    static T& Instance() {
        if (!_instance || _instance->Object().IsDestroyed()) {
            _instance = nullptr;
            engine::SceneObject::Create("").template Add<T>();
        }
        return *_instance;
    }

    ~SceneSingleton() override {
        if (_instance == this) _instance = nullptr;
    }

protected:
    void OnCreate() override {
        if (_instance && !_instance->Object().IsDestroyed()) {
            Object().Destroy();
            return;
        }
        _instance = static_cast<T*>(this);
    }

private:
    static inline T* _instance = nullptr;
};

} // namespace Tavo
