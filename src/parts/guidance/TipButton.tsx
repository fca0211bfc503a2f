import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import btnKnow from '@/components/vosk-img/btn_know.png';
import btnNext from '@/components/vosk-img/btn_next.png';

const size = { width: 124, height: 48 };

const buttons = { know: { picture: btnKnow, label: '知道了' }, next: { picture: btnNext, label: '下一步' } };

interface Props {
  type?: keyof typeof buttons;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The drawn button that closes a coach mark. */
export const TipButton = ({ type = 'know', style, onPress }: Props) => (
  <PressArea aria-label={buttons[type].label} style={style} onPress={onPress}>
    <Image source={buttons[type].picture} style={size} />
  </PressArea>
);
