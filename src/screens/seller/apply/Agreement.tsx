import { Text, View } from 'react-native';
import { CheckBox } from '@/components/form/CheckBox';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { siteAddress } from '@/utils/links/platformSites';

const agreements = [
  { title: '商家入驻协议', id: '202211141111585132' },
  { title: '商家违规管理规定', id: '202211141111416284' },
];

const CONSENT = '已阅读并同意';

/** The documents that stalls agree to, each linked to its own page. */
export const Agreement = ({ isAgreed, onToggle }: { isAgreed: boolean; onToggle: () => void }) => (
  <View style={styles.row}>
    <CheckBox
      checked={isAgreed}
      aria-label={CONSENT}
      hitSlop={{ top: 16, bottom: 16, left: 16, right: 4 }}
      onChange={onToggle}
      style={styles.box}
    />
    <View style={styles.words}>
      <PressArea role="none" hitSlop={{ top: 16, bottom: 16 }} onPress={onToggle}>
        <Text aria-hidden style={styles.text}>
          {CONSENT}
        </Text>
      </PressArea>
      {agreements.map(({ title, id }) => (
        <PressArea
          key={id}
          role="link"
          hitSlop={{ top: 9, bottom: 9 }}
          onPress={() =>
            Navigator.to('ROUTES_VOSK_WEBVIEW', { title, url: `${siteAddress('newsHost')}/wap/faq/detail?id=${id}` })
          }
        >
          <Text style={[styles.text, styles.link]}>{`《${title}》`}</Text>
        </PressArea>
      ))}
    </View>
  </View>
);

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 20, marginHorizontal: 16 },
  box: { width: 14, height: 14, marginTop: 2, marginLeft: 0, marginRight: 8, borderRadius: 3 },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  text: { fontSize: 12, lineHeight: 18, color: Theme.color_base },
  link: { color: Theme.color_hightlight },
});
