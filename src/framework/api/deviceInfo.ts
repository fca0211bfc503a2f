import { deviceInfo } from '@/platform/device';

const isBrand = (brand: string, ...names: string[]): boolean =>
  names.some((name) => brand.toUpperCase().includes(name));

export const isBrandHuaWei = (brand = deviceInfo.brand): boolean => isBrand(brand, 'HUAWEI', 'HONOR');

export const isBrandVivo = (brand = deviceInfo.brand): boolean => isBrand(brand, 'VIVO', 'IQOO');

/** Such as "Redmi_M2012K11AC_13_CN". Headers may only contain ASCII characters. */
export const getDeviceInfoHeader = (): string => {
  const { brand, model, systemVersion, country } = deviceInfo;
  return [brand, model, systemVersion, country].join('_').replace(/[^ -~]/g, '');
};
