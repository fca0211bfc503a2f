import { useCallback, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { FocusScope } from '../overlay/FocusScope';
import { hasNativeDriver } from '../overlay/motion';
import { captureBackKey } from '../overlay/captureBackKey';
import * as Theme from '../theme/Theme';
import { ViewerPages, type ImageViewerOptions } from './ViewerPages';

interface Props extends ImageViewerOptions {
  /** In `TopView`. */
  name: string;
  onLongPress: (url: string) => void;
  onClosed: () => void;
}

/** The full-screen layer with the pictures. */
export const ViewerLayer = ({ name, onClosed, onChange, ...pages }: Props) => {
  const [index, setIndex] = useState(pages.index ?? 0);
  const [isOpen, setOpen] = useState(true);
  const [presence] = useState(() => new Animated.Value(0));
  const close = useCallback(() => setOpen(false), []);

  useEffect(() => (isOpen ? captureBackKey('imageViewer', close, name) : undefined), [isOpen, close, name]);

  useEffect(() => {
    const toValue = isOpen ? 1 : 0;
    const fade = Animated.timing(presence, {
      toValue,
      duration: Theme.motion.picture,
      useNativeDriver: hasNativeDriver,
    });
    fade.start(({ finished }) => finished && !isOpen && onClosed());
    return () => fade.stop();
  }, [isOpen, presence, onClosed]);

  const onPageChange = (next: number): void => {
    setIndex(next);
    onChange?.(next);
  };

  return (
    <FocusScope
      isOpen={isOpen}
      aria-label={`图片 ${index + 1}/${pages.imageUrls.length}`}
      pointerEvents={isOpen ? 'auto' : 'none'}
      style={[Theme.absoluteFillObject, { opacity: presence }]}
    >
      <ViewerPages {...pages} onChange={onPageChange} onClose={close} />
    </FocusScope>
  );
};
