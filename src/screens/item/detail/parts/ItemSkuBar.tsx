import { memo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { ItemSku } from '@/framework/api/records/goods';

interface Props {
  sku?: ItemSku;
  showSaleAttrMultiSheet?: () => void;
}

const joinValues = (values?: string): string => values?.replaceAll(',', ';  ') || '缺失';

const MAX_PICTURES = 3;

/** Narrow screens only have room for the text. */
const hasPictures = Theme.SCREEN_WIDTH >= 360;

/** What the goods come in, one picture for each of the first colours. It opens the colour-size sheet. */
export const ItemSkuBar = memo(function ItemSkuBar({ sku, showSaleAttrMultiSheet }: Props) {
  const { colors, sizes } = sku?.sku_attribute ?? {};
  const pictures = [...new Set(sku?.items?.map(({ img_url }) => img_url).filter(Boolean))].slice(0, MAX_PICTURES);
  const lines = [
    { name: '颜色', text: joinValues(colors) },
    { name: '尺码', text: joinValues(sizes) },
  ];
  return (
    <View style={styles.ground}>
      <PressArea
        aria-label={`规格选择，${lines.map(({ name, text }) => `${name}：${text}`).join('，')}`}
        onPress={showSaleAttrMultiSheet}
        style={styles.box}
      >
        <View style={styles.choose}>
          <ZIcon type={GLYPHS.colourSize} size={24} color={Theme.color_base_} />
          <Text style={styles.chooseText}>规格选择</Text>
        </View>
        <View style={styles.lines}>
          {lines.map(({ name, text }) => (
            <Text key={name} numberOfLines={1} ellipsizeMode="tail" style={styles.text}>
              <Text style={styles.name}>{`${name}:  `}</Text>
              {text}
            </Text>
          ))}
        </View>
        {hasPictures && pictures.length > 1 && (
          <View style={styles.pictures}>
            {pictures.map((picture) => (
              <ImageExtra key={picture} source={picture} resizeMode="cover" style={styles.picture} />
            ))}
          </View>
        )}
        <ZIcon type={GLYPHS.right} size={12} color={Theme.color_secondary} marginLeft={10} marginRight={12} />
      </PressArea>
    </View>
  );
});

const styles = Theme.createStyle({
  ground: { paddingTop: 6, paddingBottom: 12, backgroundColor: Theme.color_background },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 70,
    marginHorizontal: 16,
    borderWidth: Theme.border_width_md,
    borderRadius: Theme.radius_md,
    borderColor: Theme.color_line,
  },
  choose: {
    width: 72,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: Theme.border_width_md,
    borderColor: Theme.color_line,
  },
  chooseText: { ...Theme.commonStyles.font_tip_sm, fontSize: 11, marginTop: 2 },
  lines: { flex: 1, marginLeft: 12, gap: 4 },
  text: { ...Theme.commonStyles.info_text, color: Theme.color_base_ },
  name: { color: Theme.color_secondary },
  // Makes up for the first picture's negative margin.
  pictures: { flexDirection: 'row', marginLeft: 14 },
  picture: {
    width: 24,
    height: 24,
    marginLeft: -6,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Theme.color_background,
  },
});
