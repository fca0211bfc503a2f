import { ScrollView } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { BarPill } from '@/components/bottombar/BarPill';
import { HeaderButton } from '@/components/header/HeaderButton';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { sharePictures, toggled } from '@/parts/share/goods/shareText';
import { saveChosenImgs } from '@/utils/image/ImageDownloader';
import { PictureSelector } from './parts/PictureSelector';
import { ShareFooter } from './parts/ShareFooter';
import { MAX_IN_COLLAGE } from './collage/Collage';

interface State {
  chosen: readonly string[];
}

/** Selects the pictures of a collage and their order. */
export default class ItemShareImgsSelectScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_ITEM_SHARE_IMGS_SELECT'>,
  State
> {
  private pictures = sharePictures(this.navigationParams.goodsInfo ?? {});

  override state: State = { chosen: this.navigationParams.chosen ?? [] };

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
          headerRight: <HeaderButton onPress={() => saveChosenImgs(chosen)}>下载图片</HeaderButton>,
        }}
      >
        <ScrollView>
          <PictureSelector
            pictures={this.pictures}
            chosen={chosen}
            most={MAX_IN_COLLAGE}
            onPress={(url) => this.setStateSafely({ chosen: toggled(chosen, url, MAX_IN_COLLAGE) })}
          />
        </ScrollView>
        <ShareFooter>
          <BarPill name="保存修改" isLone onPress={this.save} style={styles.save} />
        </ShareFooter>
      </Screen>
    );
  }
}

const styles = Theme.createStyle({ save: { flex: 1 } });
