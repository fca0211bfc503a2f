import { Image } from 'react-native';
import { fullAddress } from '../../../../components/image/fullAddress';

const ratios = new Map<string, number>();

/** Width by height of a banner that has been measured. */
export const bannerRatio = (address = ''): number | undefined => ratios.get(address);

/** Once in a run of the app. Never fails: a picture that can't be had stays unknown. */
export const measureBanner = async (address: string): Promise<void> => {
  if (ratios.has(address)) return;
  await new Promise<void>((resolve) => {
    const keep = (width: number, height: number): void => {
      if (height > 0) ratios.set(address, width / height);
      resolve();
    };
    Image.getSize(fullAddress(address), keep, () => resolve());
  });
};
