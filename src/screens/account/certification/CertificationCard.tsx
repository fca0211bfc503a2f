import { ImageBackground, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { CertificationRecord } from '@/framework/api/records/wallet';
import { Navigator } from '@/framework/navigation/Navigator';
import { cardPicture, CERTIFICATION_STATUS_MAP, certificationName } from './certificationStatus';
import { hideIdNumber } from './hideIdNumber';

/** A certification with its owner and status. */
export const CertificationCard = ({ info }: { info: CertificationRecord }) => {
  const { type, status, realName, idCard, enterpriseName, registrationNo } = info;
  const isPersonal = type === 0;
  return (
    <View style={styles.block}>
      <Text style={styles.label}>{certificationName(type)}</Text>
      <PressArea onPress={() => Navigator.to('ROUTES_USER_CERTIFICATION_DETAIL', { info })}>
        <ImageBackground source={cardPicture(type, status)} resizeMode="cover" style={styles.card}>
          <Text style={styles.status}>{CERTIFICATION_STATUS_MAP[status]}</Text>
          <Text numberOfLines={1} style={styles.name}>
            {isPersonal ? realName : enterpriseName}
          </Text>
          <Text numberOfLines={1} style={styles.number}>
            {isPersonal ? hideIdNumber(idCard) : registrationNo}
            {!isPersonal && <Text style={styles.small}> (工商注册号)</Text>}
          </Text>
        </ImageBackground>
      </PressArea>
    </View>
  );
};

const white = { color: Theme.color_background, fontWeight: Theme.text_weight_medium } as const;

const styles = Theme.createStyle({
  block: { paddingHorizontal: 16, paddingTop: 16 },
  label: { ...Theme.commonStyles.desc_title_bold, marginBottom: 8 },
  card: {
    width: Theme.SCREEN_WIDTH - 32,
    height: 136,
    padding: 16,
    borderRadius: 12,
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: Theme.color_base,
  },
  status: { ...white, fontSize: 20, lineHeight: 28 },
  name: { ...white, marginTop: 12, fontSize: 16, lineHeight: 22 },
  number: { ...white, marginTop: 2, fontSize: 14, lineHeight: 20 },
  small: { fontSize: 11 },
});
