import { useEffect, useEffectEvent, useState, type ReactNode, type RefObject } from 'react';
import { View } from 'react-native';
import { Beside } from '../../components/overlay/Beside';
import { takeBackKey } from '../../components/overlay/takeBackKey';
import { TopView } from '../../components/overlay/TopView';
import * as Theme from '../../components/theme/Theme';

const NAME = 'DropdownMenuPanel';
/** A bar moves with its page: what hangs below it looks after it so often, in milliseconds. */
const PACE = 50;

interface Props {
  bar: RefObject<View | null>;
  onClose: () => void;
  children?: ReactNode;
}

const Panel = ({ bar, onClose, children }: Props) => {
  const [place, setPlace] = useState<{ top: number; bottom: number }>();
  const take = useEffectEvent((top: number, width: number, height: number): void => {
    // The page has gone: another tab is shown.
    if (width === 0) onClose();
    else if (place?.top !== top || place.bottom !== top + height) setPlace({ top, bottom: top + height });
  });
  useEffect(() => {
    const follow = (): void => bar.current?.measureInWindow((_left, top, width, height) => take(top, width, height));
    follow();
    const timer = setInterval(follow, PACE);
    return () => clearInterval(timer);
  }, [bar]);
  if (!place) return null;
  return (
    <View style={[Theme.absoluteFillObject, styles.through]}>
      <Beside onPress={onClose} style={{ height: place.top }} />
      <View style={[styles.below, { top: place.bottom }]}>
        <Beside onPress={onClose} style={[Theme.absoluteFillObject, styles.mask]} />
        {children}
      </View>
    </View>
  );
};

/** Hangs over the page below a bar, which can be pressed all the while, until somebody presses beside it. */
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
    const giveBackKey = takeBackKey(NAME, () => close());
    return () => {
      giveBackKey();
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
