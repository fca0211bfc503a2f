import { ScrollView, Text, View } from 'react-native';
import { menuHeader } from '@/components/header/menuHeader';
import { FactRow } from '@/components/list/FactRow';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { walletStyles } from './walletStyles';

interface Props {
  title: string;
  /** Including the sign. */
  money: string;
  caption?: string;
  facts: readonly (readonly [label: string, value: string])[];
}

/** The details of one payment, withdrawal or other bill. */
export const MoneyDetail = ({ title, money, caption, facts }: Props) => (
  <Screen headerTitle={title} headerProps={menuHeader}>
    <ScrollView style={walletStyles.page}>
      <View style={walletStyles.card}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.money}>
          {money}
        </Text>
        <Text style={styles.caption}>{caption}</Text>
        {facts.map(([label, value]) => (
          <FactRow key={label} align="column" label={label} value={value} />
        ))}
      </View>
    </ScrollView>
  </Screen>
);

const styles = Theme.createStyle({
  money: {
    marginTop: 28,
    fontSize: 30,
    lineHeight: 40,
    fontWeight: '700',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    color: Theme.color_theme_darker,
  },
  caption: { ...Theme.commonStyles.info_text, marginTop: 4, marginBottom: 24, textAlign: 'center' },
});
