import { DISPLAY } from '../../device/settings.mjs';

const expect = (isTrue, fault) => {
  if (!isTrue) throw new Error(fault);
};

/** Interruptions by the phone while the app is in use. */
export const phoneFlows = {
  /** Android may start the app before its window is laid out. */
  lateWindow: {
    prepare: ({ nativeModuleProxy }) => {
      const known = nativeModuleProxy.RNCSafeAreaContext;
      nativeModuleProxy.RNCSafeAreaContext = { ...known, getConstants: () => ({ initialWindowMetrics: null }) };
    },
    walk: async ({ find, centreOf }) => {
      const { y } = centreOf(await find('我的'));
      const { height, insets } = DISPLAY;
      expect(y < height - insets.bottom, `The tabs lie under the system's keys, at ${y} of ${height}`);
    },
  },
  fold: {
    walk: async ({ app, open, type, press, see, back, find, wait }) => {
      await open('ROUTES_ADDRESS_EDIT');
      await type('详细地址', '天河路 385 号');
      const { width, height, insets } = DISPLAY;
      const fold = async (display) => {
        await app.resize(display);
        await wait(2000);
      };
      await fold({ width: 700, height: 800, insets: { ...insets, bottom: 48 } });
      const button = app.screen.placeOf((await find('保存')).family);
      expect(button.y + button.height <= 800 - 48, 'The button lies under the new keys');
      expect((await type('详细地址', '')) === '天河路 385 号', 'What was typed is gone');
      await fold({ width, height, insets });
      await back();
      await back();
      await press('我的');
      await see('设置');
    },
  },
  backKey: {
    system: 'android',
    walk: async ({ open, press, back, see, currentRoute }) => {
      await open('ROUTES_CART');
      await press('管理');
      await back();
      await see('管理');
      expect(currentRoute() === 'ROUTES_CART', 'The back key has left the cart');
      await back();
      expect(currentRoute() === 'ROUTES_MAIN', 'The back key keeps people in the cart');
    },
  },
};
