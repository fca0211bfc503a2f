import ExpoModulesCore

/** Alipay comes back by a link to the app. */
public class AlipayLinks: ExpoAppDelegateSubscriber {
  public func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    return AlipayClient.shared.take(link: url)
  }
}
