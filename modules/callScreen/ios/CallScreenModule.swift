import ExpoModulesCore

private let answered = "callAnswered"
private let muted = "callMuted"

public final class CallScreenModule: Module {
  public func definition() -> ModuleDefinition {
    Name("CallScreen")
    Events(answered, muted, "callRings", "callEnded", "callSound", "callToken")

    AsyncFunction("ring") { (isWanted: Bool) in CallScreen.shared.rings = isWanted }.runOnQueue(.main)
    AsyncFunction("token") { CallScreen.shared.token }.runOnQueue(.main)
    AsyncFunction("calls") { CallScreen.shared.calls.map(\.record) }.runOnQueue(.main)
    AsyncFunction("show") { (text: String, id: String) in
      CallScreen.shared.show(text, on: id)
    }.runOnQueue(.main)
    AsyncFunction("announceVideo") { (id: String) in
      CallScreen.shared.announceVideo(on: id)
    }.runOnQueue(.main)
    AsyncFunction("mute") { (isMuted: Bool, id: String) in
      CallScreen.shared.mute(isMuted, on: id)
    }.runOnQueue(.main)
    AsyncFunction("end") { (id: String) in CallScreen.shared.end(id) }.runOnQueue(.main)

    // A listener to answers gets all other events, too.
    OnStartObserving(answered) { self.listen { [weak self] in self?.sendEvent($0, $1) } }
    OnStopObserving(answered) { self.listen(nil) }
    // The system's button for it works while there is one in the app.
    OnStartObserving(muted) { DispatchQueue.main.async { CallScreen.shared.mayMute = true } }
    OnStopObserving(muted) { DispatchQueue.main.async { CallScreen.shared.mayMute = false } }
  }

  private func listen(_ listener: ((String, [String: Any]) -> Void)?) {
    DispatchQueue.main.async { CallScreen.shared.listener = listener }
  }
}

/// A push that starts the app wants its call to be shown before there is any script.
public final class CallScreenAppDelegate: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    _ = CallScreen.shared
    return true
  }
}
