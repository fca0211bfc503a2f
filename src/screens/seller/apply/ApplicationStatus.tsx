import type { ReactNode } from 'react';
import { Image, ScrollView, Text, View, type ImageSourcePropType, type ImageStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { openCSQQ } from '@/utils/user/openCSQQ';

interface Props {
  picture: ImageSourcePropType;
  pictureStyle: ImageStyle;
  title: string;
  lines: readonly string[];
  /** Next to the customer service button. */
  button?: ReactNode;
}

/** The state of an application for a stall. */
export const ApplicationStatus = ({ picture, pictureStyle, title, lines, button }: Props) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <Image source={picture} style={pictureStyle} />
    <Text style={styles.title}>{title}</Text>
    {lines.map((line) => (
      <Text key={line} style={styles.line}>
        {line}
      </Text>
    ))}
    <View style={styles.buttons}>
      <StatusButton name="联系客服" onPress={openCSQQ} />
      {button}
    </View>
  </ScrollView>
);

interface ButtonProps {
  name: string;
  isMain?: boolean;
  onPress: () => unknown;
}

export const StatusButton = ({ name, isMain, onPress }: ButtonProps) => (
  <PressArea hitSlop={4} onPress={onPress} style={[styles.button, isMain && styles.main]}>
    <Text style={[styles.name, isMain && styles.mainName]}>{name}</Text>
  </PressArea>
);

const styles = Theme.createStyle({
  page: { flex: 1, backgroundColor: Theme.color_background },
  content: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 24, paddingBottom: 24 },
  title: {
    marginTop: 16,
    marginBottom: 8,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: Theme.text_weight_medium,
    textAlign: 'center',
    color: Theme.color_theme_darker,
  },
  line: { marginTop: 4, fontSize: 14, lineHeight: 22, textAlign: 'center', color: Theme.color_base },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16, marginTop: 24 },
  button: {
    minWidth: 120,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: Theme.alpha(Theme.color_default_font, 0.45),
  },
  main: { borderColor: Theme.color_theme, backgroundColor: Theme.color_theme },
  name: { fontSize: 14, lineHeight: 20, fontWeight: Theme.text_weight_medium, color: Theme.color_base_ },
  mainName: { color: Theme.color_background },
});
