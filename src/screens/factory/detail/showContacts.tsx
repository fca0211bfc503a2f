import { Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { FactRow } from '../../../components/list/FactRow';
import { confirmCall } from '../../../components/overlay/confirmCall';
import { openSheet } from '../../../components/overlay/openSheet';
import * as Theme from '../../../components/theme/Theme';
import type { FactoryDetail } from '../../../framework/api/records/factory';
import { copyText } from '../../../utils/common/copyText';

const phonesOf = ({ contactNumber, contactNumber2 }: FactoryDetail): string[] =>
  [contactNumber, contactNumber2].flatMap((number) => number || []);

/** How a factory can be reached. */
export const showContacts = async (factory: FactoryDetail): Promise<void> => {
  const texts = [
    ['微信', factory.wechatNumber],
    ['旺旺', factory.wangWang],
    ['QQ', factory.qqNumber],
    ['地址', factory.address],
  ] as const;
  const phones = phonesOf(factory);
  const phone = await openSheet<string>({ modalKey: 'FACTORY_CONTACT_MODAL', label: '工厂联系方式' }, (close) => (
    <View style={styles.sheet}>
      {phones.map((number) => (
        <FactRow
          key={number}
          align="column"
          label="工厂电话"
          value={
            <PressArea aria-label={`呼叫 ${number}`} onPress={() => close(number)} style={styles.call}>
              <Text style={styles.number}>{number}</Text>
              <Text style={styles.number}>呼叫</Text>
            </PressArea>
          }
        />
      ))}
      {texts.map(
        ([name, text]) =>
          text && (
            <FactRow key={name} align="column" label={`工厂${name}`} value={text} onCopy={() => copyText(text)} />
          ),
      )}
      <PressArea onPress={() => close()} style={styles.cancel}>
        <Text style={Theme.commonStyles.top_view_title}>取消</Text>
      </PressArea>
    </View>
  ));
  if (phone) confirmCall(phone);
};

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingTop: 8,
    paddingHorizontal: 16,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  call: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  number: { fontSize: 14, lineHeight: 20, color: Theme.color_system_btn },
  cancel: { ...Theme.borderStyle.border_shallow_top, height: 52, alignItems: 'center', justifyContent: 'center' },
});
