/*
 * Draws the theme's colours, text styles and icons as catalogue stories. The samples are derived
 * from the theme's own objects when the module loads, so a token, a text style or a glyph added
 * there turns up here without a change.
 */
import { Text, View, type TextStyle } from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as tokens from '../theme/colors';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

/**
 * The companion colours sit in a nested object; taking them out and spreading them in gives one
 * flat list of names and colours.
 */
const { companions, ...ownTokens } = tokens;
const colours: [string, string][] = Object.entries({ ...ownTokens, ...companions });

/**
 * Styles without a line height are left out of the text samples.
 */
const texts = (Object.entries(Theme.commonStyles) as [string, TextStyle][]).filter(([, style]) => style.lineHeight);

/**
 * Text in these two colours gets a dark ground in the story, since it would hardly show on a light
 * one.
 */
const isLight = ({ color }: TextStyle): boolean =>
  color === Theme.color_background || color === Theme.color_theme_whiter;

/**
 * The values serve as React keys below, so they must be distinct.
 */
const glyphs = Object.values(GLYPHS);

export const stories: Story[] = [
  {
    title: '颜色',
    render: () => (
      <View style={styles.wrap}>
        {colours.map(([name, colour]) => (
          <View key={name} style={styles.swatch}>
            <View style={[styles.colour, { backgroundColor: colour }]} />
            <Text style={Theme.commonStyles.font_brief_xs}>{name.replace('color_', '')}</Text>
          </View>
        ))}
      </View>
    ),
  },
  {
    title: '文字',
    render: () =>
      texts.map(([name, style]) => (
        <Text key={name} style={[style, isLight(style) && styles.onInk]}>
          {`${name} 源头好货 ¥218.00`}
        </Text>
      )),
  },
  {
    title: '图标',
    render: () => (
      <>
        {(['xxxs', 'xs', 'sm', 'lg'] as const).map((size) => (
          <View key={size} style={styles.wrap}>
            {glyphs.map((type) => (
              <ZIcon key={type} type={type} size={size} color={Theme.color_base_} marginRight={8} />
            ))}
          </View>
        ))}
        <ZIcon type={GLYPHS.edit} label="修改" onPress={() => undefined} />
      </>
    ),
  },
];

const styles = Theme.createStyle({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 8 },
  swatch: { width: 80, marginBottom: 8 },
  colour: { width: 72, height: 32, borderRadius: 8, borderWidth: 0.5, borderColor: Theme.color_gray },
  onInk: { backgroundColor: Theme.color_base_ },
});
