import AVFAudio
import CallKit
import PushKit
import UIKit

/// How long the service lets a call ring.
private let longestRing: TimeInterval = 60
/// How long an answered call waits for the phone's sound.
private let soundPatience: TimeInterval = 2
/// The name under which the phone keeps whether it rings.
private let ringing = "ringsForCalls"
/// Enough to tell the service something, and less than the system allows.
private let lastWords: TimeInterval = 15

/// Rings the phone as soon as the service says so, also while the phone is locked and the app closed. The system's own
/// screen shows the call, and the script hears what the member does there.
final class CallScreen: NSObject {
  static let shared = CallScreen()

  struct Call {
    let id = UUID()
    let push: [AnyHashable: Any]
    /// The member has answered, and the phone's sound is the app's.
    var isAnswered = false

    var record: [String: Any] { ["id": id.uuidString, "push": push, "isAnswered": isAnswered] }

    /// Who calls, in the words that every notification has for people.
    var caller: String {
      let alert = (push["aps"] as? [String: Any])?["alert"]
      let title = (alert as? [String: Any])?["title"] ?? alert
      return title as? String ?? ProcessInfo.processInfo.processName
    }
  }

  /// Hears everything in its order. What happens before the script runs waits for it.
  var listener: ((String, [String: Any]) -> Void)? {
    didSet {
      guard let listener else { return }
      for (event, news) in untold { listener(event, news) }
      untold = []
    }
  }
  /// Whether the service can ring this phone: until the member logs out. Kept, since a call can start the app.
  var rings: Bool {
    get { UserDefaults.standard.object(forKey: ringing) as? Bool ?? true }
    set {
      UserDefaults.standard.set(newValue, forKey: ringing)
      pushes.desiredPushTypes = newValue ? [.voIP] : []
    }
  }
  /// Whether the member may close their microphone now.
  var mayMute = false
  private(set) var calls: [Call] = []
  private var untold: [(String, [String: Any])] = []
  private var answering: UUID?

  private let provider: CXProvider
  private let controller = CXCallController()
  private let pushes = PKPushRegistry(queue: .main)

  private override init() {
    let looks = CXProviderConfiguration()
    looks.iconTemplateImageData = UIImage(named: "notification")?.pngData()
    looks.supportedHandleTypes = [.generic]
    looks.supportsVideo = true
    looks.maximumCallGroups = 1
    looks.maximumCallsPerCallGroup = 1
    // Nobody can be called back from the phone's own list.
    looks.includesCallsInRecents = false
    provider = CXProvider(configuration: looks)
    super.init()
    provider.setDelegate(self, queue: nil)
    pushes.delegate = self
    pushes.desiredPushTypes = rings ? [.voIP] : []
  }

  /// Under it the service reaches this phone. A build without the right to such pushes has none, nor has a phone that
  /// doesn't ring.
  var token: String? {
    pushes.pushToken(for: .voIP)?.map { String(format: "%02x", $0) }.joined()
  }

  func show(_ text: String, on id: String) {
    guard let call = find(id) else { return }
    let update = CXCallUpdate()
    update.localizedCallerName = text
    provider.reportCall(with: call.id, updated: update)
  }

  /// Only the script knows it, once it has asked for the call.
  func announceVideo(on id: String) {
    guard let call = find(id) else { return }
    let update = CXCallUpdate()
    update.hasVideo = true
    provider.reportCall(with: call.id, updated: update)
  }

  func mute(_ isMuted: Bool, on id: String) {
    guard let call = find(id) else { return }
    controller.request(CXTransaction(action: CXSetMutedCallAction(call: call.id, muted: isMuted))) { _ in }
  }

  /// The call is over or goes on in the app alone, which knows it already.
  func end(_ id: String) {
    guard let call = find(id) else { return }
    provider.reportCall(with: call.id, endedAt: nil, reason: .remoteEnded)
    forget(call.id)
  }

  private func find(_ id: String) -> Call? { calls.first { $0.id.uuidString == id } }

  @discardableResult
  private func forget(_ id: UUID) -> Call? {
    calls.firstIndex { $0.id == id }.map { calls.remove(at: $0) }
  }

  private func tell(_ event: String, _ news: [String: Any]) {
    if let listener { listener(event, news) } else { untold.append((event, news)) }
  }

  private func tellAnswered() {
    guard let index = calls.firstIndex(where: { $0.id == answering && !$0.isAnswered }) else { return }
    calls[index].isAnswered = true
    tell("callAnswered", calls[index].record)
  }

  /// Keeps an app in the background awake for a moment after its call.
  private func stayAwake() {
    DispatchQueue.main.async {
      let task = UIApplication.shared.beginBackgroundTask()
      DispatchQueue.main.asyncAfter(deadline: .now() + lastWords) {
        UIApplication.shared.endBackgroundTask(task)
      }
    }
  }
}

extension CallScreen: PKPushRegistryDelegate {
  func pushRegistry(_: PKPushRegistry, didUpdate _: PKPushCredentials, for _: PKPushType) {
    // Later listeners ask for the token.
    listener?("callToken", [:])
  }

  /// The system ends apps that don't show a call for such a push at once.
  func pushRegistry(
    _: PKPushRegistry,
    didReceiveIncomingPushWith payload: PKPushPayload,
    for _: PKPushType,
    completion: @escaping () -> Void
  ) {
    let call = Call(push: payload.dictionaryPayload)
    calls.append(call)
    tell("callRings", call.record)
    let update = CXCallUpdate()
    update.remoteHandle = CXHandle(type: .generic, value: call.caller)
    update.supportsHolding = false
    update.supportsGrouping = false
    update.supportsUngrouping = false
    update.supportsDTMF = false
    provider.reportNewIncomingCall(with: call.id, update: update) { refusal in
      // The phone may be told not to disturb.
      if refusal != nil { self.forget(call.id) }
      completion()
    }
    DispatchQueue.main.asyncAfter(deadline: .now() + longestRing) { self.giveUp(call.id) }
  }

  /// Nobody has answered, or there is no script that could take the call.
  private func giveUp(_ id: UUID) {
    guard let call = calls.first(where: { $0.id == id }), !call.isAnswered || listener == nil else { return }
    provider.reportCall(with: id, endedAt: nil, reason: .unanswered)
    forget(id)
  }
}

extension CallScreen: CXProviderDelegate {
  func provider(_: CXProvider, perform action: CXAnswerCallAction) {
    // The system hands over the sound as it is set up here. Until then an app in the background gets no microphone.
    try? AVAudioSession.sharedInstance().setCategory(.playAndRecord, mode: .voiceChat)
    answering = action.callUUID
    action.fulfill()
    DispatchQueue.main.asyncAfter(deadline: .now() + soundPatience) { self.tellAnswered() }
  }

  func provider(_: CXProvider, didActivate _: AVAudioSession) {
    tell("callSound", ["isOn": true])
    tellAnswered()
  }

  func provider(_: CXProvider, didDeactivate _: AVAudioSession) {
    tell("callSound", ["isOn": false])
  }

  func provider(_: CXProvider, perform action: CXSetMutedCallAction) {
    guard mayMute else { return action.fail() }
    tell("callMuted", ["isMuted": action.isMuted])
    action.fulfill()
  }

  func provider(_: CXProvider, perform action: CXEndCallAction) {
    if let call = forget(action.callUUID) {
      stayAwake()
      tell("callEnded", call.record)
    }
    action.fulfill()
  }

  func providerDidReset(_: CXProvider) {
    let lost = calls
    calls = []
    lost.forEach { tell("callEnded", $0.record) }
  }
}
