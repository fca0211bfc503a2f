import { ScrollView, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { AutoSizeMode, ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import flagship_intro_1 from '@/components/vosk-img/flagship_intro_1.png';
import flagship_intro_2 from '@/components/vosk-img/flagship_intro_2.png';
import flagship_intro_3 from '@/components/vosk-img/flagship_intro_3.png';
import flagship_intro_4 from '@/components/vosk-img/flagship_intro_4.png';
import flagship_intro_5 from '@/components/vosk-img/flagship_intro_5.png';
import flagship_intro_6 from '@/components/vosk-img/flagship_intro_6.png';
import flagship_intro_7 from '@/components/vosk-img/flagship_intro_7.png';
import flagship_intro_8 from '@/components/vosk-img/flagship_intro_8.png';
import flagship_intro_9 from '@/components/vosk-img/flagship_intro_9.png';
import flagship_intro_10 from '@/components/vosk-img/flagship_intro_10.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { TOP_BAR } from './sizes';

const before = [flagship_intro_1, flagship_intro_2, flagship_intro_3];
const after = [
  flagship_intro_5,
  flagship_intro_6,
  flagship_intro_7,
  flagship_intro_8,
  flagship_intro_9,
  flagship_intro_10,
];

const Pictures = ({ sources }: { sources: typeof before }) =>
  sources.map((source, index) => (
    <ImageExtra key={index} source={source} autoSizeMode={AutoSizeMode.height} style={styles.picture} />
  ));

/** Why stalls become flagship stalls. One of its pictures leads to the factories. */
export const FlagshipIntroTab = () => (
  <View style={styles.page}>
    <ScrollView showsVerticalScrollIndicator={false}>
      <Pictures sources={before} />
      <PressArea
        aria-label="实力工厂"
        pressedOpacity={Theme.press.card}
        onPress={() => Navigator.to('ROUTES_FACTORY_LIST')}
      >
        <Pictures sources={[flagship_intro_4]} />
      </PressArea>
      <Pictures sources={after} />
    </ScrollView>
  </View>
);

const styles = Theme.createStyle({
  page: { flex: 1, paddingTop: TOP_BAR, backgroundColor: Theme.companions.wine },
  picture: { width: Theme.SCREEN_WIDTH },
});
