import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { monotonicNow } from '@/platform/monotonicClock';
import { SkuSheetSkeleton, WAITING_HEIGHT, type GoodsPreview } from './SkuSheetSkeleton';

interface Props {
  preview?: GoodsPreview;
  /** Resolves when code and data have loaded; never rejects. */
  content: Promise<ReactNode>;
  onClose: () => void;
}

/** Milliseconds until the sheet has slid in. */
const OPENING_TIME = 100;

/** The white sheet. When the keyboard opens, its shrinkable parts become smaller. */
export const SkuSheetFrame = ({ preview, content, onClose }: Props) => {
  const [shown, setShown] = useState<ReactNode>();
  const [keepsHeight, setKeepsHeight] = useState(false);
  useEffect(() => {
    let isGone = false;
    const openedAt = monotonicNow();
    void content.then((loaded) => {
      if (isGone) return;
      setKeepsHeight(monotonicNow() - openedAt > OPENING_TIME);
      setShown(loaded);
    });
    return () => {
      isGone = true;
    };
  }, [content]);

  return (
    <View style={[styles.sheet, keepsHeight && styles.kept]}>
      {shown ?? <SkuSheetSkeleton {...preview} />}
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
  kept: { height: WAITING_HEIGHT, justifyContent: 'space-between' },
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
