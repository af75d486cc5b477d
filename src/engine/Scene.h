#pragma once

#include "engine/RoutineSet.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class SceneObject;

// A piece of behaviour that lives on a scene object: made with it, called every frame, ended with it.
class Component {
public:
    Component() = default;
    virtual ~Component() = default;
    Component(const Component&) = delete;
    Component& operator=(const Component&) = delete;

    SceneObject& Object() const { return *_object; }

    // A routine of a component ends with the component.
    RoutineId Start(Routine<> routine) { return _routines.Start(std::move(routine)); }
    void Stop(RoutineId id) { _routines.Stop(id); }
    bool IsRunning(RoutineId id) const { return _routines.IsRunning(id); }

protected:
    virtual void OnCreate() {}     // right when it is added
    virtual void OnUpdate() {}     // every frame
    virtual void OnLateUpdate() {} // every frame, after all updates and tweens

private:
    friend class SceneObject;
    SceneObject* _object = nullptr;
    bool _wasUpdated = false;
    RoutineSet _routines;
};

// Owns its components. All objects together are the scene; they are updated in order of creation.
class SceneObject {
public:
    // Makes an object that lives until Destroy or the program's end.
    static SceneObject& Create(std::string name);

    // Ends every object, the youngest first.
    static void DestroyAll();

    explicit SceneObject(std::string name) : _name(std::move(name)) {}
    ~SceneObject();

    std::string_view Name() const { return _name; }

    template <class T, class... Args>
    T& Add(Args&&... args) {
        auto component = std::make_unique<T>(std::forward<Args>(args)...);
        T& added = *component;
        Attach(std::move(component));
        return added;
    }

    template <class T>
    T* Find() const {
        for (const auto& component : _components)
            if (T* found = dynamic_cast<T*>(component.get())) return found;
        return nullptr;
    }

    // An inactive object is not updated.
    bool IsActive() const { return _active; }
    void SetActive(bool active) { _active = active; }

    // Destroys it at the end of the frame.
    void Destroy() { _destroyed = true; }
    bool IsDestroyed() const { return _destroyed; }

private:
    friend class Scene;
    void Attach(std::unique_ptr<Component> component);
    void Update();
    void LateUpdate();

    std::string _name;
    std::vector<std::unique_ptr<Component>> _components;
    bool _active = true;
    bool _destroyed = false;
};

} // namespace engine
