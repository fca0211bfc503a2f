import { useState } from 'react';
import { Text, View } from 'react-native';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { FootButton } from '@/components/form/FootButton';
import { PressArea } from '@/components/form/PressArea';
import { TextInput } from '@/components/form/TextInput';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { priceCutConfig, toPriceRule, type PriceCut } from './priceRule';

/** Sets how wholesale prices are calculated from Taobao prices. The opener saves the rule and closes the form. */
export default function ShopUserPriceChangeScreen({ route }: ScreenProps<'ROUTES_SHOP_USER_PRICE_CHANGE'>) {
  const [type, setType] = useState<PriceCut>('fix');
  const [text, setText] = useState('');
  const input = priceCutConfig.find((cut) => cut.type === type)?.input;
  const isEmpty = Boolean(input) && text === '';

  /** Text typed for the other option may be invalid here, but can still be deleted. */
  const changeText = (next: string): void => {
    if (input?.pattern.test(next) || next.length < text.length) setText(next);
  };

  const submit = (): unknown => {
    const rule = toPriceRule(type, text);
    return typeof rule === 'string' ? Toast.info(rule) : route?.params?.headerRightOnPress?.(rule);
  };

  return (
    <Screen headerTitle="批发价">
      <View style={styles.form}>
        <View role="radiogroup" aria-label="批发价" style={styles.tiles}>
          {priceCutConfig.map((cut) => {
            const isChosen = cut.type === type;
            return (
              <PressArea
                key={cut.type}
                role="radio"
                aria-checked={isChosen}
                onPress={() => setType(cut.type)}
                style={[styles.tile, isChosen && styles.chosenTile]}
              >
                <Text style={[styles.name, isChosen && styles.chosenName]}>{cut.name}</Text>
              </PressArea>
            );
          })}
        </View>
        {input && (
          <>
            <View style={styles.line}>
              <Text style={styles.label}>{input.label}</Text>
              <TextInput
                autoFocus
                aria-label={input.label}
                placeholder={input.placeholder}
                keyboardType="numeric"
                maxLength={6}
                clearButtonMode="always"
                value={text}
                onChangeText={changeText}
                style={styles.input}
              />
            </View>
            <Text style={styles.example}>
              {input.example.map((piece, index) => (
                <Text key={index} style={typeof piece === 'number' && styles.number}>
                  {piece}
                </Text>
              ))}
            </Text>
          </>
        )}
      </View>
      <FootButton text="确定" disabled={isEmpty} onPress={submit} />
    </Screen>
  );
}

const styles = Theme.createStyle({
  form: { flex: 1 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    padding: Theme.halfIfEnlarged(16),
    marginBottom: 8,
    backgroundColor: Theme.color_background,
  },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Theme.color_gray,
  },
  chosenTile: { borderColor: Theme.color_theme, backgroundColor: Theme.companions.selected_fill },
  name: { ...Theme.commonStyles.font_base, ...Theme.barNameSize(14, 20), textAlign: 'center' },
  chosenName: { fontWeight: Theme.text_weight_medium, color: Theme.color_options_text },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  label: {
    ...Theme.commonStyles.font_base,
    marginRight: Theme.halfIfEnlarged(12),
    fontSize: Theme.smallerIfEnlarged(16),
  },
  input: { flex: 1, height: 56, fontSize: Theme.smallerIfEnlarged(16) },
  example: { margin: 16, marginTop: 8, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  number: { color: Theme.color_hightlight },
});
