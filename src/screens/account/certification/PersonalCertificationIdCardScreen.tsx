import { ScrollView, Text } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import identitycard from '@/components/vosk-img/identitycard.png';
import identitycard_reverse from '@/components/vosk-img/identitycard_reverse.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { certificationStyles as styles } from './certificationStyles';
import { checkBack, checkFront, type IdCard } from './checkCard';
import { FootButton } from '@/components/form/FootButton';
import { PhotoArea } from './PhotoArea';
import { toFile, type CertificationImage } from './photos';
import { takePhoto } from './takePhoto';

interface State {
  card?: CertificationImage;
  cardReverse?: CertificationImage;
  /** What was read on the card. */
  idCard?: IdCard;
}

/** Both sides of the user's own ID card. */
export default class PersonalCertificationIdCardScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_PERSONAL_CERTIFICATION_ID_CARD'>,
  State
> {
  override state: State = {};

  private takeFront = (): void =>
    takePhoto({
      previous: this.state.card,
      check: checkFront,
      onAccepted: (card, idCard) => this.setStateSafely({ card, idCard }),
    });

  private takeBack = (): void =>
    takePhoto({
      previous: this.state.cardReverse,
      check: checkBack,
      onAccepted: (cardReverse) => this.setStateSafely({ cardReverse }),
    });

  private next = (): void => {
    const { card, cardReverse, idCard } = this.state;
    if (!card || !cardReverse || !idCard) return;
    const files = [toFile(1, card), toFile(2, cardReverse)];
    Navigator.to('ROUTES_PERSONAL_CERTIFICATION_BASIC', { id: this.navigationParams.id, files, idCard });
  };

  override render() {
    const { card, cardReverse } = this.state;
    return (
      <Screen headerTitle="个人认证" style={styles.screen}>
        <ScrollView contentContainerStyle={styles.page}>
          <Text style={styles.title}>
            请上传当前账号绑定的手机号 <Text style={styles.red}>{Store.get(STATEKEYS.USER_INFO)?.tel}</Text>{' '}
            机主的本人身份证照片
          </Text>
          <Text style={styles.note}>
            照片仅用于平台给用户转账时核实收款人和实名认证人是否一致，拍照时请确保身份证边框完整、图像清晰、光线均匀
          </Text>
          <PhotoArea name="身份证正面" photo={card} sample={identitycard} onPress={this.takeFront} />
          <PhotoArea name="身份证反面" photo={cardReverse} sample={identitycard_reverse} onPress={this.takeBack} />
        </ScrollView>
        <FootButton text="下一步" isPale disabled={!card || !cardReverse} onPress={this.next} />
      </Screen>
    );
  }
}
