import { ScrollView, Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { useStored } from '@/framework/store/useStored';
import { advancedLoad } from '@/utils/decorators/advancedLoad';
import { Header } from '../login/Header';

const loadQuestions = async (): Promise<void> => {
  const { data } = await ApiClient.account.getHelpInfoList();
  Store.update(STATEKEYS.ACCOUNT_HELP_INFO_LIST, data.items);
};

const Questions = advancedLoad({
  advancedLoader: loadQuestions,
  waiting: <WaitingRows height={54} lines={[56]} />,
})(() => (
  <ScrollView>
    {(useStored(STATEKEYS.ACCOUNT_HELP_INFO_LIST) ?? []).map((item) => (
      <PressArea
        key={item.id}
        onPress={() => Navigator.to('ROUTES_ACCOUNT_HELPERS_DETAIL', { item })}
        style={styles.row}
      >
        <Text style={styles.question}>{item.title}</Text>
        <ZIcon type={GLYPHS.right} size={12} color={Theme.color_default_font} />
      </PressArea>
    ))}
  </ScrollView>
));

/** Help for people who can't sign in. */
export default function AccountHelpersMenuScreen() {
  return (
    <Screen style={styles.screen}>
      <Header title="您可能遇到以下问题" backIcon="arrow" borderStyle />
      <Questions />
    </Screen>
  );
}

const styles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background },
  row: {
    ...Theme.borderStyle.list_item_bottom,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 16,
    paddingRight: 16,
  },
  question: { ...Theme.commonStyles.font_base, flex: 1, marginRight: 12, fontSize: 16, lineHeight: 22 },
});
