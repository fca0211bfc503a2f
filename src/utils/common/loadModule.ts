import { Toast } from '../../components/overlay/Toast';

/** Code that comes with its first use. Without a network it may not come: then nothing, and whoever pressed is told. */
export const loadModule = async <Module>(load: () => Promise<Module>): Promise<Module | undefined> => {
  try {
    return await load();
  } catch (error) {
    console.log('代码未加载', error);
    Toast.fail('网络状况不太好哦, 请稍后重试');
    return undefined;
  }
};
