import { useEffect, useEffectEvent, useState, type ReactNode, type RefObject } from 'react';
import { View } from 'react-native';
import { Backdrop } from '@/components/overlay/Backdrop';
import { captureBackKey } from '@/components/overlay/captureBackKey';
import { TopView } from '@/components/overlay/TopView';
import * as Theme from '@/components/theme/Theme';

const NAME = 'DropdownMenuPanel';
/** Milliseconds between two measurements of the bar, which moves with its page. */
const MEASURE_INTERVAL = 50;

interface Props {
  bar: RefObject<View | null>;
  onClose: () => void;
  children?: ReactNode;
}

const Panel = ({ bar, onClose, children }: Props) => {
  const [position, setPlace] = useState<{ top: number; bottom: number }>();
  const updatePosition = useEffectEvent((top: number, width: number, height: number): void => {
    // The page isn't visible any more: another tab is shown.
    if (width === 0) onClose();
    else if (position?.top !== top || position.bottom !== top + height) setPlace({ top, bottom: top + height });
  });
  useEffect(() => {
    const measure = (): void =>
      bar.current?.measureInWindow((_left, top, width, height) => updatePosition(top, width, height));
    measure();
    const timer = setInterval(measure, MEASURE_INTERVAL);
    return () => clearInterval(timer);
  }, [bar]);
  if (!position) return null;
  return (
    <View style={[Theme.absoluteFillObject, styles.through]}>
      <Backdrop onPress={onClose} style={{ height: position.top }} />
      <View style={[styles.below, { top: position.bottom }]}>
        <Backdrop onPress={onClose} style={[Theme.absoluteFillObject, styles.mask]} />
        {children}
      </View>
    </View>
  );
};

/** Covers the page below a bar, which can still be pressed. A press beside the panel closes it. */
export const BelowBar = ({ bar, onClose, children }: Props) => {
  useEffect(() => {
    TopView.set({
      name: NAME,
      element: (
        <Panel key={NAME} bar={bar} onClose={onClose}>
          {children}
        </Panel>
      ),
    });
  });
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const releaseBackKey = captureBackKey(NAME, () => close());
    return () => {
      releaseBackKey();
      TopView.remove(NAME);
    };
  }, []);
  return null;
};

const styles = Theme.createStyle({
  through: { pointerEvents: 'box-none' },
  below: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  mask: { backgroundColor: 'rgba(0, 0, 0, .64)' },
});
