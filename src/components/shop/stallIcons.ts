import type { ImageSourcePropType } from 'react-native';
import iconGold from '../vosk-img/iconGold.png';
import iconGoldXt from '../vosk-img/iconGoldXt.png';
import iconStrength1 from '../vosk-img/iconStrength1.png';
import iconStrength2 from '../vosk-img/iconStrength2.png';
import iconSupplyChain1 from '../vosk-img/iconSupplyChain1.png';
import iconSupplyChain2 from '../vosk-img/iconSupplyChain2.png';
import iconV1 from '../vosk-img/iconV1.png';
import iconV2 from '../vosk-img/iconV2.png';
import iconV3 from '../vosk-img/iconV3.png';
import quality from '../vosk-img/shop_status_quality.png';
import real from '../vosk-img/shop_status_real.png';
import renqi1 from '../vosk-img/shop_status_renqi1.png';
import renqi2 from '../vosk-img/shop_status_renqi2.png';
import shopYears from '../vosk-img/shop_status_years.png';

export const symbolIconList = {
  isSupplyChain1: iconSupplyChain1,
  isSupplyChain2: iconSupplyChain2,
  strength1: iconStrength1,
  strength2: iconStrength2,
  isGold: iconGold,
  isGoldXt: iconGoldXt,
  real,
  quality,
  renqi1,
  renqi2,
  shopYears,
};

export type StallBadge = keyof typeof symbolIconList;

/** The levels that have a picture. */
export const vipIconMap: Readonly<Partial<Record<string, ImageSourcePropType>>> = { 1: iconV1, 2: iconV2, 3: iconV3 };
