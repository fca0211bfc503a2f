import { useRef } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import logo_mark from '@/components/vosk-img/logo_mark.png';
import { settings } from '@/framework/config/settings';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { showSupportPanel } from './showSupportPanel';

const TAGLINE = '“Tavo货源-全球一手服装批发平台”（简称Tavo网) 专业的网批平台';
const ABOUT = [
  '拥有广州、潮汕、新塘、杭州、白沟、株洲、花都、揭阳、葫芦岛、成都十大货源基地，涵盖男女服饰、童装、箱包、泳装等 多种商品货源。开发了以图搜款、一键上传等便捷开店工具， 同时与专业代发团队合作，保证一件代发，帮助用户更好经 营自己的网店。',
  '目前，Tavo网有超过30000优质实体商家入驻，2,000,000 淘宝优质卖家在Tavo网拿货，日均访问量高达20,000,000，市 场占有率在80%以上。',
];

/** Taps on the logo that open the panel for support staff. */
const TAPS = 10;

const Logo = () => {
  const taps = useRef(0);
  const count = (): unknown => {
    taps.current += 1;
    return taps.current >= TAPS ? showSupportPanel() : undefined;
  };
  return (
    <PressArea aria-label="Tavo" pressedOpacity={1} onPress={count}>
      <Image source={logo_mark} style={styles.logo} />
    </PressArea>
  );
};

const openFilingSite = (): void =>
  Navigator.to('ROUTES_VOSK_WEBVIEW', {
    url: settings.filingSite,
    title: 'ICP/IP地址/域名信息备案管理系统',
  });

/** What the platform is, which version runs and who operates it. */
export default function AboutTavoScreen() {
  const version = useStored(STATEKEYS.APP_VERSION);
  const [filing, ...rights] = settings.legalLines;
  return (
    <Screen headerTitle="关于Tavo" style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Logo />
        <Text style={styles.tagline}>{TAGLINE}</Text>
        {ABOUT.map((text, index) => (
          <Text key={text} style={[styles.text, index === 0 && styles.firstText]}>
            {text}
          </Text>
        ))}
        <Text style={styles.version}>{version}</Text>
        <View style={styles.foot}>
          <PressArea role="link" hitSlop={{ top: 16, bottom: 4 }} onPress={openFilingSite}>
            <Text style={styles.legal}>{filing}</Text>
          </PressArea>
          {rights.map((line) => (
            <Text key={line} style={styles.legal}>
              {line}
            </Text>
          ))}
        </View>
      </ScrollView>
    </Screen>
  );
}

const styles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background },
  page: { flexGrow: 1, alignItems: 'center', paddingTop: 32, paddingHorizontal: 24, paddingBottom: 16 },
  logo: { width: 64, height: 64 },
  tagline: { ...Theme.commonStyles.font_base, marginTop: 16, textAlign: 'center' },
  text: { ...Theme.commonStyles.font_brief, lineHeight: 26, textAlign: 'center' },
  firstText: { marginTop: 25 },
  version: { marginVertical: 30, fontSize: 16, color: Theme.color_assist },
  foot: { height: 78, marginTop: 'auto', alignItems: 'center', justifyContent: 'space-between' },
  legal: { ...Theme.commonStyles.font_brief, fontSize: 11, lineHeight: 16 },
});
