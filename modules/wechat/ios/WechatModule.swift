import ExpoModulesCore

public class WechatModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Wechat")

    Events("onAnswer")

    OnCreate {
      WechatClient.shared.report = { [weak self] answer in self?.sendEvent("onAnswer", answer) }
    }

    OnDestroy {
      WechatClient.shared.report = nil
    }

    AsyncFunction("register") { (appId: String, universalLink: String) -> Bool in
      return WechatClient.shared.register(appId, universalLink: universalLink)
    }.runOnQueue(.main)

    AsyncFunction("isInstalled") { () -> Bool in
      return WechatClient.shared.isInstalled
    }.runOnQueue(.main)

    AsyncFunction("signIn") { (scope: String, state: String, promise: Promise) in
      WechatClient.shared.signIn(scope, state: state) { isSent in promise.resolve(isSent) }
    }.runOnQueue(.main)

    AsyncFunction("share") { (message: [String: Any], promise: Promise) in
      WechatClient.shared.share(message) { isSent in promise.resolve(isSent) }
    }.runOnQueue(.main)

    AsyncFunction("launchMiniProgram") { (userName: String, promise: Promise) in
      WechatClient.shared.launchMiniProgram(userName) { isSent in promise.resolve(isSent) }
    }.runOnQueue(.main)
  }
}
