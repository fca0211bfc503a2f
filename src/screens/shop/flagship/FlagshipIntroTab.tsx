import { Image, ScrollView, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';
import intro1 from '../../../components/vosk-img/flagship_intro_1.png';
import intro2 from '../../../components/vosk-img/flagship_intro_2.png';
import intro3 from '../../../components/vosk-img/flagship_intro_3.png';
import intro4 from '../../../components/vosk-img/flagship_intro_4.png';
import intro5 from '../../../components/vosk-img/flagship_intro_5.png';
import intro6 from '../../../components/vosk-img/flagship_intro_6.png';
import intro7 from '../../../components/vosk-img/flagship_intro_7.png';
import intro8 from '../../../components/vosk-img/flagship_intro_8.png';
import intro9 from '../../../components/vosk-img/flagship_intro_9.png';
import intro10 from '../../../components/vosk-img/flagship_intro_10.png';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { TOP_ROW } from './sizes';

const others = [intro5, intro6, intro7, intro8, intro9, intro10];

/** Why there are flagship stalls, told in pictures. One leads to the factories behind them. */
export const FlagshipIntroTab = () => (
  <View style={styles.page}>
    <View style={styles.top} />
    <ScrollView showsVerticalScrollIndicator={false}>
      <Image source={intro1} style={[styles.picture, styles.first]} />
      <Image source={intro2} style={styles.picture} />
      <Image source={intro3} style={styles.picture} />
      <PressArea aria-label="看看工厂" onPress={() => Navigator.to(ROUTES.ROUTES_FACTORY_LIST)}>
        <Image source={intro4} style={styles.picture} />
      </PressArea>
      {others.map((picture, index) => (
        <Image key={index} source={picture} style={styles.picture} />
      ))}
    </ScrollView>
  </View>
);

const styles = Theme.createStyle({
  page: { flex: 1 },
  top: { height: TOP_ROW, backgroundColor: '#B71A2F' },
  picture: { width: Theme.SCREEN_WIDTH, height: (Theme.SCREEN_WIDTH * 336) / 1125 },
  first: { height: (Theme.SCREEN_WIDTH * 570) / 1125 },
});
