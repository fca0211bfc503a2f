import { Toast } from '@/components/overlay/Toast';

/** Loads code on first use. Without a network it shows an error and returns undefined. */
export const loadModule = async <Module>(load: () => Promise<Module>): Promise<Module | undefined> => {
  try {
    return await load();
  } catch (error) {
    console.log('代码未加载', error);
    Toast.fail('网络状况不太好哦, 请稍后重试');
    return undefined;
  }
};
