import type { ImageSourcePropType } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import arriving from '@/components/vosk-img/bg_myorder_distribution.png';
import closed from '@/components/vosk-img/bg_myorder_failure.png';
import unpaid from '@/components/vosk-img/bg_myorder_obligation.png';
import done from '@/components/vosk-img/bg_myorder_successful.png';
import sold from '@/components/vosk-img/bg_myorder_successfuldeal.png';
import sending from '@/components/vosk-img/bg_myorder_waitsend.png';
import waiting from '@/components/vosk-img/bg_myorder_wait.png';

const backgrounds = new Map<ImageSourcePropType, string>([
  [arriving, '#1B4789'],
  [closed, '#5F6570'],
  [unpaid, '#971727'],
  [waiting, '#971727'],
  [done, '#0F6648'],
  [sending, '#2E333E'],
  [sold, '#0F6648'],
]);

/** The colour that stands in for the picture of a state until that has loaded. */
export const backgroundOf = (picture?: ImageSourcePropType): string =>
  (picture ? backgrounds.get(picture) : undefined) ?? Theme.color_theme_darker;
