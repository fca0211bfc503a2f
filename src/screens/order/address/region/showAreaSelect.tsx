import { DrawerTop } from '@/components/overlay/DrawerTop';
import * as Theme from '@/components/theme/Theme';
import type { AreaSelection } from './AreaSelection';
import { AreaSelectSheet } from './AreaSelectSheet';

const HEIGHT = Math.min(492, 0.9 * Theme.SCREEN_HEIGHT - Theme.BOTTOM_OFFSET);

/** Lets people choose a province, city and district. */
export const showAreaSelect = (areas: AreaSelection, onConfirm: (areas: AreaSelection) => void): void =>
  DrawerTop.show({
    label: '配送至',
    drawerHeight: HEIGHT + Theme.BOTTOM_OFFSET,
    content: <AreaSelectSheet areas={areas} onConfirm={onConfirm} onClose={DrawerTop.hide} />,
  });
