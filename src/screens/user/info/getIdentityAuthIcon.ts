import type { ImageSourcePropType } from 'react-native';
import badge1 from '@/components/vosk-img/identity_badge_1.png';
import badge2 from '@/components/vosk-img/identity_badge_2.png';
import badge3 from '@/components/vosk-img/identity_badge_3.png';
import badge4 from '@/components/vosk-img/identity_badge_4.png';
import badge5 from '@/components/vosk-img/identity_badge_5.png';
import badge6 from '@/components/vosk-img/identity_badge_6.png';
import badge7 from '@/components/vosk-img/identity_badge_7.png';
import badge8 from '@/components/vosk-img/identity_badge_8.png';

const badges: readonly ImageSourcePropType[] = [badge1, badge2, badge3, badge4, badge5, badge6, badge7, badge8];

/** The badge of a declared seller kind; the latest kinds have none. */
export const getIdentityAuthIcon = (type?: number): ImageSourcePropType | undefined =>
  type ? badges[type - 1] : undefined;
