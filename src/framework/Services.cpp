/*
 * Starts a run by putting the framework's services as components on one scene object, and ends it
 * in steps whose order matters: requests, last save, scene, singletons, settings.
 */
#include "framework/Services.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Environment.h"
#include "framework/EventManager.h"
#include "framework/Globalizer.h"
#include "framework/Logger.h"
#include "framework/Ports.h"
#include "framework/TimeUtils.h"
#include "framework/net/HttpService.h"
#include "framework/net/SocketService.h"
#include "framework/storage/StorageManager.h"
#include "framework/tasks/BackgroundThreadTaskService.h"
#include "framework/tasks/DelayTaskService.h"
#include "framework/tasks/MainThreadTaskService.h"
#include "framework/tasks/RetryTaskService.h"

namespace Tavo {

engine::SceneObject& StartServices() {
    engine::SceneObject& services = engine::SceneObject::Create("services");
    services.Add<Logger>();
    services.Add<MainThreadTaskService>();
    services.Add<EventManager>();
    services.Add<DelayTaskService>();
    services.Add<RetryTaskService>();
    services.Add<BackgroundThreadTaskService>();
    services.Add<HttpService>();
    services.Add<SocketResponseCenter>();
    services.Add<ServerNotificationCenter>();
    services.Add<SocketService>();
    Environment::LoadEnvironment();
    services.Add<Globalizer>();
    return services;
}

void EndServices() {
    HttpService::EndRequests();
    if (RecordPort* records = RecordPort::Find()) engine::Guarded("The last save", [&] { records->Flush(); });
    engine::SceneObject::DestroyAll();
    // After the scene, because a component's destructor that called Instance on a plain singleton
    // behind this point would make a new one, which would then live on into the next run.
    Singletons::End();
    TimeUtils::AppStartTimeInSec = 0; // the next run asks the service for the time itself
    // Comes last, so that settings changed by the destructors above are saved too.
    engine::Settings::Save();
}

} // namespace Tavo
