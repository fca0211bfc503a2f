import ExpoModulesCore

public class PasteboardModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Pasteboard")

    AsyncFunction("hasNewLink") { (promise: Promise) in
      PasteboardLinks.findNew { isFound in promise.resolve(isFound) }
    }.runOnQueue(.main)
  }
}
