import { ImageBackground, ScrollView, Text, View } from 'react-native';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { FactRow } from '@/components/list/FactRow';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import type { CertificationRecord } from '@/framework/api/records/wallet';
import { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';
import { Navigator } from '@/framework/navigation/Navigator';
import { FootButton } from '@/components/form/FootButton';
import { cardPicture, CERTIFICATION_ADVICE, CERTIFICATION_STATUS_MAP, certificationName } from './certificationStatus';
import { hideIdNumber } from './hideIdNumber';

const factsOf = (info: Partial<CertificationRecord>): (readonly [name: string, value?: string])[] =>
  info.type === 0
    ? [
        ['姓名', info.realName],
        ['身份证号码', hideIdNumber(info.idCard)],
      ]
    : [
        ['工商注册号', info.registrationNo],
        ['企业名称', info.enterpriseName],
        ['企业法人', info.realName],
        ['法人身份证号码', hideIdNumber(info.idCard)],
      ];

/** A certification with its status. A rejected one can be submitted again. */
export default function UserCertificationDetailScreen({ route }: ScreenProps<'ROUTES_USER_CERTIFICATION_DETAIL'>) {
  const info: Partial<CertificationRecord> = route?.params?.info ?? {};
  const { id, type = 0, status = CERTIFICATION_STATUS.noSubmit, reason } = info;
  const isRejected = status === CERTIFICATION_STATUS.fail;
  const resubmitRoute =
    type === 0 ? 'ROUTES_PERSONAL_CERTIFICATION_ID_CARD' : 'ROUTES_ENTERPRISE_CERTIFICATION_ID_CARD';
  return (
    <Screen headerTitle={certificationName(type)}>
      <ScrollView>
        {isRejected && <Text style={styles.reason}>{`失败原因：${reason ?? ''}`}</Text>}
        <ImageBackground source={cardPicture(type, status)} resizeMode="cover" style={styles.banner}>
          <Text style={styles.status}>{CERTIFICATION_STATUS_MAP[status]}</Text>
          <Text style={styles.advice}>{CERTIFICATION_ADVICE[status]}</Text>
        </ImageBackground>
        <View style={styles.facts}>
          {factsOf(info).map(([name, value = '']) => (
            <FactRow key={name} label={name} value={value} />
          ))}
        </View>
      </ScrollView>
      {isRejected && <FootButton text="重新提交" onPress={() => Navigator.to(resubmitRoute, { id })} />}
    </Screen>
  );
}

const styles = Theme.createStyle({
  reason: {
    paddingVertical: 10,
    paddingHorizontal: 16,
    fontSize: 13,
    lineHeight: 20,
    color: Theme.color_tips,
    backgroundColor: Theme.color_tip_bg,
  },
  banner: {
    width: Theme.SCREEN_WIDTH,
    height: 99,
    paddingHorizontal: 16,
    justifyContent: 'center',
    backgroundColor: Theme.color_base,
  },
  status: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_background,
  },
  advice: { marginTop: 4, fontSize: 12, lineHeight: 18, color: Theme.color_background },
  facts: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
});
