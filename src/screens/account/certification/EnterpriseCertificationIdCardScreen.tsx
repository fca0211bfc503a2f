import { ScrollView, Text } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import business_license from '@/components/vosk-img/business_license.png';
import identitycard from '@/components/vosk-img/identitycard.png';
import identitycard_onhand from '@/components/vosk-img/identitycard_onhand.png';
import identitycard_reverse from '@/components/vosk-img/identitycard_reverse.png';
import type { CertificationFile } from '@/framework/api/records/wallet';
import { Navigator } from '@/framework/navigation/Navigator';
import type { EnterpriseDetails } from '../routes';
import { certificationStyles as styles } from './certificationStyles';
import { checkBack, checkLegalPersonFront } from './checkCard';
import { FootButton } from '@/components/form/FootButton';
import { PhotoArea } from './PhotoArea';
import { toFile, type CertificationImage } from './photos';
import { takePhoto, withoutCheck } from './takePhoto';

/** In the order of the screen; `type` is the server's number. */
const photoTypes = [
  { key: 'businessLicense', type: 4, name: '营业执照', sample: business_license, check: withoutCheck },
  { key: 'card', type: 1, name: '身份证正面', sample: identitycard, check: checkLegalPersonFront },
  { key: 'cardReverse', type: 2, name: '身份证反面', sample: identitycard_reverse, check: checkBack },
  { key: 'cardOnHand', type: 3, name: '手持身份证照片', sample: identitycard_onhand, check: withoutCheck },
] as const;

type PhotoKey = (typeof photoTypes)[number]['key'];
type State = Partial<Record<PhotoKey, CertificationImage>>;

/** The licence of an enterprise and the ID card of its legal person. */
export default class EnterpriseCertificationIdCardScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_ENTERPRISE_CERTIFICATION_ID_CARD'>,
  State
> {
  override state: State = {};
  private details?: EnterpriseDetails;

  private takePhotoOf = ({ key, check }: (typeof photoTypes)[number]): void =>
    takePhoto<true>({
      previous: this.state[key],
      check,
      onAccepted: (photo) => this.setStateSafely({ [key]: photo } as State),
    });

  /** The photos taken so far, in the server's order. */
  private get files(): CertificationFile[] {
    return photoTypes
      .flatMap(({ key, type }) => {
        const photo = this.state[key];
        return photo ? toFile(type, photo) : [];
      })
      .toSorted((one, other) => one.type - other.type);
  }

  private next = (): void =>
    Navigator.to('ROUTES_ENTERPRISE_CERTIFICATION_BASIC', {
      id: this.navigationParams.id,
      files: this.files,
      details: this.details,
      keepDetails: (details) => (this.details = details),
    });

  override render() {
    return (
      <Screen headerTitle="企业认证" style={styles.screen}>
        <ScrollView contentContainerStyle={styles.page}>
          <Text style={styles.note}>
            实名认证需您提供提现人身份证正反面和手持照片、营业执照，照片仅用于平台给用户转账时核实收款人和实名认证人是否一致。拍照时请确保证件边框完整、图像清晰、光线均匀
          </Text>
          {photoTypes.map((photoType) => (
            <PhotoArea
              key={photoType.key}
              name={photoType.name}
              photo={this.state[photoType.key]}
              sample={photoType.sample}
              onPress={() => this.takePhotoOf(photoType)}
            />
          ))}
        </ScrollView>
        <FootButton text="下一步" isPale disabled={this.files.length < photoTypes.length} onPress={this.next} />
      </Screen>
    );
  }
}
