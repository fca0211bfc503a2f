import type { ReactNode } from 'react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { backgroundOf } from '@/screens/order/detail/backgroundOf';

interface Props {
  picture?: ImageSourcePropType;
  text: string;
  /** Beside the state. */
  tool?: ReactNode;
  /** Below it. */
  children?: ReactNode;
  /** Without a gap below. */
  isJoined?: boolean;
}

/** The state of a refund or return, at the top of its page. */
export const StatusBanner = ({ picture, text, tool, children, isJoined }: Props) => (
  <View style={[styles.banner, { backgroundColor: backgroundOf(picture) }, isJoined && styles.joined]}>
    {picture && (
      <View style={Theme.absoluteFillObject}>
        <Image source={picture} resizeMode="cover" style={styles.picture} />
      </View>
    )}
    <View style={styles.row}>
      <Text role="heading" style={styles.text}>
        {text}
      </Text>
      {tool}
    </View>
    {children}
  </View>
);

const styles = Theme.createStyle({
  banner: {
    minHeight: 98,
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 20,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  joined: { marginBottom: 0 },
  picture: { width: '100%', height: '200%' },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, fontSize: 20, lineHeight: 28, fontWeight: '700', color: Theme.color_background },
});
