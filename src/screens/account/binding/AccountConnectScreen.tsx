import { ScrollView, Text, View } from 'react-native';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { SettingListItem } from '@/parts/settings/SettingListItem';
import { settingStyles } from '@/parts/settings/settingStyles';
import { hasQQLogin } from '@/utils/share/UMShare';
import { useHasApple } from '../useHasApple';
import { appleProvider, authProviders, qqProvider, type AuthProvider } from './authProviders';
import { confirmUnlink } from './unlinkAccount';

const ProviderRow = ({ firm: provider, isFirst }: { firm: AuthProvider; isFirst: boolean }) => {
  const isLinked = useStored(STATEKEYS.USER_INFO)?.[provider.flag] === 1;
  const name = (
    <View style={styles.name}>
      <View style={[styles.mark, { backgroundColor: provider.color }]}>
        <Text style={styles.letter}>{provider.title.slice(0, 1)}</Text>
      </View>
      <Text style={styles.title}>{provider.title}</Text>
    </View>
  );
  return (
    <SettingListItem
      title={name}
      extraInfo={isLinked ? '已关联' : '未关联'}
      rightExtraStyle={[settingStyles.rightText, isLinked ? styles.linked : styles.unlinked]}
      arrow="horizontal"
      showTopBorder={isFirst}
      onPress={() => (isLinked ? confirmUnlink(provider) : provider.link())}
    />
  );
};

/** Links and unlinks the third-party accounts that can sign in to this one. */
export default function AccountConnectScreen() {
  const hasApple = useHasApple();
  const isQQLinked = useStored(STATEKEYS.USER_INFO)?.is_active_qq === 1;
  const others = hasApple ? [...authProviders, appleProvider] : authProviders;
  const usable = hasQQLogin() ? [qqProvider, ...others] : others;
  // Whoever has linked QQ can still unlink it.
  const providers = isQQLinked ? [qqProvider, ...others] : usable;
  return (
    <Screen headerTitle="关联第三方账号" style={settingStyles.screen}>
      <ScrollView>
        {providers.map((firm, index) => (
          <ProviderRow key={firm.platform} firm={firm} isFirst={index === 0} />
        ))}
        {hasApple !== undefined && (
          <Text style={styles.note}>
            {`关联之后，用户可使用${usable.map(({ title }) => title).join('、')}账号快速登录Tavo网`}
          </Text>
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = Theme.createStyle({
  name: { flexDirection: 'row', alignItems: 'center' },
  mark: { width: 28, height: 28, marginRight: 12, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 14, fontWeight: Theme.text_weight_medium, color: Theme.color_background },
  title: { fontSize: 16, lineHeight: 22, color: Theme.color_base_ },
  linked: { color: Theme.color_secondary },
  unlinked: { color: Theme.color_system_btn },
  note: { ...Theme.commonStyles.font_tip_sm, marginVertical: 12, marginHorizontal: 16, lineHeight: 18 },
});
