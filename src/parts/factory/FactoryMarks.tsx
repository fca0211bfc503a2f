import { Image } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import icon_enterprise from '@/components/vosk-img/icon_enterprise.png';
import icon_personal from '@/components/vosk-img/icon_personal.png';
import icon_power from '@/components/vosk-img/icon_power.png';
import icon_prove from '@/components/vosk-img/icon_prove.png';
import type { Factory } from '@/framework/api/records/factory';

/** Companies and one-person workshops have an icon; cloth merchants have none. */
export const KindIcon = ({ type }: Pick<Factory, 'type'>) => {
  const icon = [icon_enterprise, icon_personal][type];
  return icon === undefined ? null : <Image source={icon} style={styles.kind} />;
};

/** A strength factory's badge takes precedence over that of a paid deposit. */
export const TrustBadge = ({ isStrength, depositPaid }: Pick<Factory, 'isStrength' | 'depositPaid'>) => {
  if (!isStrength && !(depositPaid > 0)) return null;
  return <Image source={isStrength ? icon_power : icon_prove} style={styles.trust} />;
};

const styles = Theme.createStyle({
  kind: { width: 16, height: 18, marginRight: 6 },
  trust: { width: 66, height: 22 },
});
