import { useState } from 'react';
import { Text, View } from 'react-native';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { FootButton } from '@/components/form/FootButton';
import { TextInput, type TextInputProps } from '@/components/form/TextInput';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { phoneDigits } from '@/utils/validators/digits';

const PhoneInput = ({ onChangeText, ...props }: TextInputProps) => (
  <View style={styles.line}>
    <TextInput
      {...props}
      aria-label={props.placeholder}
      keyboardType="numeric"
      onChangeText={(text) => onChangeText?.(phoneDigits(text))}
      clearButtonMode="always"
      style={styles.input}
    />
  </View>
);

/** A form for a stall's two phone numbers. The screen that opens it validates and saves them, and closes the form. */
export default function ShopUserPhoneChangeScreen({ route }: ScreenProps<'ROUTES_SHOP_USER_PHONE_CHANGE'>) {
  const { inputValue = '', inputValue_extra = '', headerRightOnPress } = route?.params ?? {};
  const [main, setMain] = useState(inputValue);
  const [backup, setBackup] = useState(inputValue_extra);
  return (
    <Screen headerTitle="修改手机号码">
      <View style={styles.form}>
        <PhoneInput autoFocus placeholder="请输入联系人手机号码" value={main} onChangeText={setMain} />
        <Text style={styles.caption}>备用号码</Text>
        <PhoneInput placeholder="请输入备用手机号码" value={backup} onChangeText={setBackup} />
      </View>
      <FootButton text="提交" onPress={() => headerRightOnPress?.(main, backup)} />
    </Screen>
  );
}

const styles = Theme.createStyle({
  form: { flex: 1, paddingTop: 8 },
  line: { paddingHorizontal: 16, backgroundColor: Theme.color_background },
  input: { height: 56, fontSize: 16 },
  caption: { fontSize: 13, lineHeight: 18, padding: 11, paddingHorizontal: 16, color: Theme.color_secondary },
});
