import { ScrollView, Text } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { BarPill } from '../../components/bottombar/BarPill';
import { PressArea } from '../../components/form/PressArea';
import { Toast } from '../../components/overlay/Toast';
import { Screen } from '../../components/page/Screen';
import * as Theme from '../../components/theme/Theme';
import { Navigator } from '../../framework/navigation/Navigator';
import { sharePictures, toggled } from '../../parts/share/goods/shareText';
import { saveChosenImgs } from '../../utils/image/ImageDownloader';
import { PictureChoice } from './parts/PictureChoice';
import { ShareFoot } from './parts/ShareFoot';
import { MOST_IN_COLLAGE } from './collage/Collage';

interface State {
  chosen: readonly string[];
}

/** Which pictures of a goods stand in its collage, and in which order. */
export default class ItemShareImgsSelectScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_ITEM_SHARE_IMGS_SELECT'>,
  State
> {
  private pictures = sharePictures(this.navigationParams.goodsInfo ?? {});

  override state: State = { chosen: this.navigationParams.chosen ?? [] };

  private download = async (): Promise<void> => {
    const { chosen } = this.state;
    if (chosen.length > 0) await saveChosenImgs(chosen);
    else Toast.info('请勾选需要下载的图片', 1);
  };

  private save = (): void => {
    this.navigationParams.onSave?.(this.state.chosen);
    Navigator.back();
  };

  override render() {
    const { chosen } = this.state;
    return (
      <Screen
        headerTitle="选择图片"
        headerProps={{
          headerRight: (
            <PressArea hitSlop={8} onPress={this.download}>
              <Text style={Theme.commonStyles.headBtnColor}>下载图片</Text>
            </PressArea>
          ),
        }}
      >
        <ScrollView>
          <PictureChoice
            pictures={this.pictures}
            chosen={chosen}
            most={MOST_IN_COLLAGE}
            onPress={(url) => this.setStateSafely({ chosen: toggled(chosen, url, MOST_IN_COLLAGE) })}
          />
        </ScrollView>
        <ShareFoot>
          <BarPill name="保存修改" isLone onPress={this.save} style={styles.save} />
        </ShareFoot>
      </Screen>
    );
  }
}

const styles = Theme.createStyle({ save: { flex: 1 } });
