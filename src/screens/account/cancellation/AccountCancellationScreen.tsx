import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { ensureLogin } from '@/utils/user/ensureLogin';
import { FootButton } from '@/components/form/FootButton';
import { cancellationNotice } from '../help/helpEntries';
import { cancellationStyles } from './cancellationStyles';
import { loadOwnStalls } from './ownStalls';
import { TickBox } from './TickBox';

const REASONS = [
  '有多个账号，这个多余了',
  '账号被盗',
  '不再从事服装经营',
  '找款下单/商品质量糟糕',
  '释放占用的手机号',
  '其他原因',
];

const openNotice = (): void => Navigator.to('ROUTES_VOSK_WEBVIEW', cancellationNotice());

const Reasons = () => {
  const [chosen, setChosen] = useState('');
  const choose = (reason: string): void => {
    setChosen(reason);
    Store.update(STATEKEYS.TEMP_USER_CANCELLATION_REASON, reason);
  };
  return REASONS.map((reason) => (
    <PressArea
      key={reason}
      role="radio"
      aria-checked={reason === chosen}
      onPress={() => choose(reason)}
      style={styles.reason}
    >
      <TickBox isTicked={reason === chosen} size={20} />
      <Text style={styles.reasonText}>{reason}</Text>
    </PressArea>
  ));
};

/** Asks for the reason and the consent. */
export default function AccountCancellationScreen() {
  const [isAgreed, setIsAgreed] = useState(false);
  useEffect(() => {
    void ensureLogin().then((isSignedIn) => (isSignedIn ? loadOwnStalls() : undefined));
  }, []);
  const toggle = (): void => setIsAgreed(!isAgreed);
  const next = (): void => {
    if (isAgreed) Navigator.to('ROUTES_CANCELLATION_NOTICE');
    else Toast.info('请阅读并同意《Tavo网用户注销须知》');
  };
  return (
    <Screen headerTitle="注销服务" headerProps={cancellationStyles.header} style={cancellationStyles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} style={cancellationStyles.body}>
        <Text style={styles.tip}>请选择注销原因：</Text>
        <Reasons />
      </ScrollView>
      <View style={styles.consent}>
        <PressArea
          role="checkbox"
          aria-checked={isAgreed}
          aria-label="同意Tavo网用户注销须知"
          hitSlop={16}
          onPress={toggle}
          style={styles.consentBox}
        >
          <TickBox isTicked={isAgreed} size={14} />
        </PressArea>
        <Text style={styles.consentText}>
          <Text onPress={toggle}>申请注销表示您放弃账号内所有虚拟资产并同意</Text>
          <Text role="link" onPress={openNotice} style={styles.link}>
            《Tavo网用户注销须知》
          </Text>
        </Text>
      </View>
      <FootButton text="申请注销" isGrey={!isAgreed} onPress={next} />
    </Screen>
  );
}

const styles = Theme.createStyle({
  tip: {
    ...Theme.commonStyles.font_tip_sm_darker,
    paddingVertical: 10,
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background_gray,
  },
  reason: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  reasonText: { ...Theme.commonStyles.font_base, flex: 1, marginLeft: 12, fontSize: 16, lineHeight: 22 },
  consent: { flexDirection: 'row', paddingVertical: 12, paddingHorizontal: 16 },
  consentBox: { marginTop: 2, marginRight: 8 },
  consentText: { ...Theme.commonStyles.font_tip_sm, flex: 1, lineHeight: 18 },
  link: { color: Theme.color_theme },
});
