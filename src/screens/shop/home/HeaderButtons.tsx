import type { RefObject } from 'react';
import { View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';

export const BackButton = ({ color = Theme.color_base_ }: { color?: string }) => (
  <PressArea aria-label="返回" onPress={() => Navigator.back()} style={styles.back}>
    <ZIcon type={GLYPHS.back} size={20} color={color} />
  </PressArea>
);

export interface ShareProps {
  /** Absent until there is something to share. */
  onShare?: () => void;
  shareButton: RefObject<View | null>;
  onShareLayout: () => void;
}

/** The buttons at the right end of every stall header. */
export const HeaderRight = ({ color = Theme.color_base_, ...share }: ShareProps & { color?: string }) => (
  <View style={styles.right}>
    <View style={styles.share}>
      {share.onShare && (
        <View ref={share.shareButton} collapsable={false} onLayout={share.onShareLayout}>
          <PressArea aria-label="分享" onPress={share.onShare} style={styles.share}>
            <ZIcon type={GLYPHS.share} size={20} color={color} />
          </PressArea>
        </View>
      )}
    </View>
    <ExtraButton type="more" iconColor={color} />
  </View>
);

const styles = Theme.createStyle({
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  right: { height: 44, flexDirection: 'row', alignItems: 'center' },
  share: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
});
