/*
 * Keeps all scene objects in order of creation and drives them from two frame hooks. The first
 * updates them; the second runs the late updates and then removes the objects marked as destroyed.
 * Each object passes the call on to its components in the order they were added, and a standard
 * exception from one is logged without keeping the others from running.
 */
#include "engine/Scene.h"

#include "engine/Frame.h"
#include "engine/Log.h"

#include <algorithm>

namespace engine {

class Scene {
public:
    static Scene& Instance() {
        static Scene scene;
        return scene;
    }

    SceneObject& Add(std::string name) {
        return *_objects.emplace_back(std::make_unique<SceneObject>(std::move(name)));
    }

    void Clear() {
        routines.End();
        while (!_objects.empty()) {
            // Taken off the list before its destructor runs at the end of the round. The loop also
            // ends objects that a destructor adds.
            auto last = std::move(_objects.back());
            _objects.pop_back();
        }
    }

    RoutineSet routines; // those without an owner; they use the services, so they end with them

private:
    // Objects made during the pass are updated from the next frame on.
    template <class Do>
    void ForEach(Do run) {
        // The count is taken once: with 3 objects and 2 more made during the pass, it still stops
        // after the third. Indexes stay usable when the list grows, unlike iterators.
        for (size_t i = 0, count = _objects.size(); i < std::min(count, _objects.size()); ++i)
            if (_objects[i]->_active && !_objects[i]->_destroyed) run(*_objects[i]);
    }

    void EndFrame() {
        ForEach([](SceneObject& object) { object.LateUpdate(); });
        // Holds the ended objects until the list is whole again, so that their destructors do not
        // run in the middle of the erasing.
        std::vector<std::unique_ptr<SceneObject>> ended;
        std::erase_if(_objects, [&](auto& object) {
            if (!object->_destroyed) return false;
            ended.push_back(std::move(object));
            return true;
        });
    }

    std::vector<std::unique_ptr<SceneObject>> _objects;
    FrameHook _updates{Phase::Updates, [this] { ForEach([](SceneObject& object) { object.Update(); }); }};
    FrameHook _lateUpdates{Phase::LateUpdates, [this] { EndFrame(); }};
};

RoutineId Start(Routine<> routine) { return Scene::Instance().routines.Start(std::move(routine)); }

void Stop(RoutineId id) { Scene::Instance().routines.Stop(id); }

SceneObject& SceneObject::Create(std::string name) { return Scene::Instance().Add(std::move(name)); }

void SceneObject::DestroyAll() { Scene::Instance().Clear(); }

SceneObject::~SceneObject() {
    while (!_components.empty()) {
        Component& last = *_components.back();
        last._routines.End(); // while everything that they refer to is still there
        _components.pop_back();
    }
}

void SceneObject::Attach(std::unique_ptr<Component> component) {
    // Set before OnCreate, so Object() works there, but not yet in the component's constructor.
    component->_object = this;
    Component& added = *_components.emplace_back(std::move(component));
    added.OnCreate();
}

void SceneObject::Update() {
    // The size is read anew each round, so a component added during the pass is updated in the
    // same frame, unlike a new object.
    for (size_t i = 0; i < _components.size(); ++i) {
        Component& component = *_components[i];
        Guarded("A component", [&] {
            // Set before the call, so a component whose update throws still gets its late update.
            component._wasUpdated = true;
            component.OnUpdate();
        });
    }
}

// A component added after the updates is left out until it has had its first OnUpdate.
void SceneObject::LateUpdate() {
    for (size_t i = 0; i < _components.size(); ++i)
        if (_components[i]->_wasUpdated) Guarded("A component", [&] { _components[i]->OnLateUpdate(); });
}

} // namespace engine
