import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import * as Theme from '../../../components/theme/Theme';
import { hideWhileSigningIn } from './hideWhileSigningIn';
import { SkuSheetSkeleton } from './SkuSheetSkeleton';

interface Props {
  modalKey?: string;
  /** Comes when code and data are there; it never fails. */
  content: Promise<ReactNode>;
  onClose: () => void;
}

/** The white sheet. It gives way to the keyboard: whatever may shrink in it does. */
export const SkuSheetFrame = ({ modalKey, content, onClose }: Props) => {
  const [shown, setShown] = useState<ReactNode>();
  useEffect(() => {
    let isGone = false;
    void content.then((come) => !isGone && setShown(come));
    return () => {
      isGone = true;
    };
  }, [content]);
  useEffect(() => hideWhileSigningIn(modalKey), [modalKey]);

  return (
    <View style={styles.sheet}>
      {shown ?? <SkuSheetSkeleton />}
      <PressArea aria-label="关闭" onPress={onClose} style={styles.close}>
        <ZIcon type={GLYPHS.close} size={16} color={Theme.color_assist} />
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  sheet: {
    flexShrink: 1,
    width: '100%',
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
