import { Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { GoodsChoice } from './GoodsChoice';

/** Chooses the goods that a post is about, if any. */
export default class NewsSelectGoodScreen extends SafeStateScreen<ScreenProps<'ROUTES_NEWS_SELECT_GOOD'>> {
  private sid = this.navigationParams.sid ?? 0;

  override componentWillUnmount(): void {
    this.setUnmount();
    Store.update(STATEKEYS.NEWS_SELECTED_GOOD, {});
  }

  private search = (): void => Navigator.to('ROUTES_NEWS_SEARCH_ENTRY', { sid: this.sid });

  private goWithoutGoods = (): void =>
    Navigator.to('ROUTES_NEWS_EDIT_GOOD', { sid: this.sid, gid: 0, gid_unique: '', editModel: true });

  override render() {
    return (
      <Screen style={styles.page}>
        <HeaderSearchBand
          type="tab"
          backButton="left"
          pageName=""
          textInputProps={{ placeholder: '搜商品、货号' }}
          onInputPress={this.search}
          style={styles.head}
        />
        <GoodsChoice
          sid={this.sid}
          header={
            <View style={styles.intro}>
              <Text role="heading" style={styles.title}>
                选择商品
              </Text>
              <PressArea hitSlop={9} onPress={this.goWithoutGoods} style={styles.without}>
                <Text style={styles.withoutName}>不选商品</Text>
              </PressArea>
            </View>
          }
          whenEmpty="您还未发布任何商品~"
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  head: { paddingRight: 12 },
  intro: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: Theme.color_background,
  },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '700', color: Theme.color_theme_darker },
  without: {
    height: 26,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 13,
    borderColor: Theme.color_theme,
  },
  withoutName: { fontSize: 12, lineHeight: 16, color: Theme.color_theme },
});
