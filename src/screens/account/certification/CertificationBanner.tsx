import { ImageBackground, Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';
import { cardPicture } from './certificationStatus';

export const CertificationBanner = ({ type, text }: { type: 0 | 1; text: string }) => (
  <ImageBackground
    source={cardPicture(type, CERTIFICATION_STATUS.underReview)}
    resizeMode="cover"
    style={styles.banner}
  >
    <Text style={styles.text}>{text}</Text>
  </ImageBackground>
);

const styles = Theme.createStyle({
  banner: {
    width: Theme.SCREEN_WIDTH,
    height: 99,
    paddingHorizontal: 16,
    justifyContent: 'center',
    backgroundColor: Theme.color_base_,
  },
  text: { fontSize: 18, lineHeight: 26, fontWeight: Theme.text_weight_medium, color: Theme.color_background },
});
