import { Text, View } from 'react-native';
import { ToggleRow } from '@/components/form/ToggleRow';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import type { PostSubject } from '../post/PostSubject';

interface Props {
  link: NonNullable<PostSubject['link']>;
  price: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

/** Whether the goods shows with the post, and how. */
export const PostLink = ({ link: { picture, title }, price, isOn, onChange }: Props) => (
  <View style={styles.section}>
    <ToggleRow title="附带链接" isOn={isOn} onChange={onChange} titleStyle={styles.name} />
    {isOn && (
      <View style={styles.card}>
        <ImageExtra source={picture} style={styles.picture} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <PriceFigure price={price} size={16} />
        </View>
      </View>
    )}
  </View>
);

const styles = Theme.createStyle({
  section: {
    paddingHorizontal: 16,
    paddingVertical: 2,
    borderBottomWidth: 8,
    borderColor: Theme.color_background_gray,
  },
  name: { fontSize: 15, lineHeight: 22, color: Theme.color_theme_darker },
  card: {
    flexDirection: 'row',
    marginBottom: 10,
    padding: 8,
    borderRadius: 8,
    backgroundColor: Theme.color_background_gray,
  },
  picture: { width: 64, height: 64, borderRadius: 4 },
  words: { flex: 1, height: 64, marginLeft: 10, justifyContent: 'space-between' },
  title: { fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
});
