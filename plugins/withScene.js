const { withAppDelegate, withInfoPlist } = require('expo/config-plugins');

/** The window that the template opens by itself; the scene opens its own. */
const OWN_WINDOW = /#if os\(iOS\) \|\| os\(tvOS\)\n\s+window = UIWindow[^#]*startReactNative\([^#]*#endif\n\n/;

const SCENE = `
extension AppDelegate: ExpoReactNativeFactoryProvider {}

class SceneDelegate: ExpoAppSceneDelegate {}
`;

const toScene = (appDelegate) => {
  if (appDelegate.includes(SCENE)) return appDelegate;
  if (!OWN_WINDOW.test(appDelegate)) throw new Error('plugins/withScene.js doesn’t know this AppDelegate');
  return appDelegate.replace(OWN_WINDOW, '') + SCENE;
};

/** Apps built with Xcode 27 end at launch unless they live in a scene, which Expo's template doesn't do yet. */
module.exports = (config) => {
  const withDelegate = withAppDelegate(config, (change) => {
    change.modResults.contents = toScene(change.modResults.contents);
    return change;
  });
  return withInfoPlist(withDelegate, (change) => {
    change.modResults.UIApplicationSceneManifest = {
      UIApplicationSupportsMultipleScenes: false,
      UISceneConfigurations: {
        UIWindowSceneSessionRoleApplication: [
          {
            UISceneConfigurationName: 'Default Configuration',
            UISceneDelegateClassName: '$(PRODUCT_MODULE_NAME).SceneDelegate',
          },
        ],
      },
    };
    return change;
  });
};
