import { memo } from 'react';
import * as Theme from '@/components/theme/Theme';
import { PICK_UP_TIP, PickUpPlace } from './PickUpPlace';

interface Props {
  /** The chosen team doesn't allow picking up. */
  unSupport: boolean;
  selfPickupLocation?: string;
  selfPickupLocUrl?: string;
}

/** Where buyers will fetch what they order. */
export const SelfPickupPanel = memo(function SelfPickupPanel(props: Props) {
  const { unSupport, selfPickupLocation, selfPickupLocUrl } = props;
  if (unSupport) return <PickUpPlace place="当前代发团队暂不支持自提" style={styles.panel} />;
  return (
    <PickUpPlace
      tip={selfPickupLocation && PICK_UP_TIP}
      place={selfPickupLocation || '当前代发团队暂无提供自提点'}
      url={selfPickupLocUrl}
      style={styles.panel}
    />
  );
});

const styles = Theme.createStyle({
  panel: { minHeight: 82, paddingHorizontal: 12, paddingVertical: 10 },
});
