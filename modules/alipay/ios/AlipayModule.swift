import ExpoModulesCore

public class AlipayModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Alipay")

    AsyncFunction("pay") { (order: String, promise: Promise) in
      AlipayClient.shared.pay(order) { result in promise.resolve(result) }
    }.runOnQueue(.main)
  }
}
