import type { ImageSourcePropType } from 'react-native';
import points_level from '@/components/vosk-img/points_level.png';
import points_level_bg from '@/components/vosk-img/points_level_bg.png';
import points_level11_15 from '@/components/vosk-img/points_level11_15.png';
import points_level11_15_bg from '@/components/vosk-img/points_level11_15_bg.png';
import points_level16_20 from '@/components/vosk-img/points_level16_20.png';
import points_level16_20_bg from '@/components/vosk-img/points_level16_20_bg.png';
import points_level1_5 from '@/components/vosk-img/points_level1_5.png';
import points_level1_5_bg from '@/components/vosk-img/points_level1_5_bg.png';
import points_level6_10 from '@/components/vosk-img/points_level6_10.png';
import points_level6_10_bg from '@/components/vosk-img/points_level6_10_bg.png';

/** The colours and pictures of a level. */
export interface LevelTier {
  badge: ImageSourcePropType;
  ground: ImageSourcePropType;
  bar: string;
  text: string;
}

const none: LevelTier = { badge: points_level, ground: points_level_bg, bar: '#FFF1B6', text: '#999999' };

/** Highest first, each with its lowest level. */
const tiers: readonly [from: number, tier: LevelTier][] = [
  [16, { badge: points_level16_20, ground: points_level16_20_bg, bar: '#FFF1B6', text: '#F3A800' }],
  [11, { badge: points_level11_15, ground: points_level11_15_bg, bar: '#FFE5D3', text: '#E4A48C' }],
  [6, { badge: points_level6_10, ground: points_level6_10_bg, bar: '#E9E6FF', text: '#5487FF' }],
  [1, { badge: points_level1_5, ground: points_level1_5_bg, bar: '#E5F1FF', text: '#4B607B' }],
];

export const tierOf = (level: number): LevelTier => tiers.find(([from]) => level >= from)?.[1] ?? none;
