import ExpoModulesCore

/**
 * The system would keep answers on disk, with access tokens in them and in their addresses. Pictures have a cache of their
 * own.
 */
public class HttpClientSetup: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    willFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)
    return true
  }
}
