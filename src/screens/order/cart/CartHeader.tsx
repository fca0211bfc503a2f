import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { CommonHeader } from '@/components/page/CommonHeader';
import * as Theme from '@/components/theme/Theme';

interface Props {
  siteName?: string;
  isStackPage: boolean;
  isEditing: boolean;
  onSelectSite: () => void;
  toggleEditing: () => void;
}

export const CartHeader = ({ siteName = '', isStackPage, isEditing, onSelectSite, toggleEditing }: Props) => (
  <CommonHeader
    untransparent
    pageName={`${siteName}进货车`}
    backIconHide={!isStackPage}
    titleComponent={
      <View style={[styles.middle, Theme.isEnlarged && (isStackPage ? styles.afterBack : styles.atStart)]}>
        <PressArea aria-label={`${siteName}进货车，选择站点`} onPress={onSelectSite} style={styles.title}>
          <Text numberOfLines={Theme.nameLines} style={styles.name}>{`${siteName}进货车`}</Text>
          <ZIcon type={GLYPHS.down} size={12} color={Theme.color_base_} />
        </PressArea>
      </View>
    }
    headerRightWrapperStyle={styles.right}
    headerRight={
      <>
        <PressArea onPress={toggleEditing} style={styles.edit}>
          <Text style={Theme.commonStyles.headBtnColor}>{isEditing ? '完成' : '管理'}</Text>
        </PressArea>
        <ExtraButton type="more" iconColor={Theme.color_base_} style={styles.more} />
      </>
    }
    style={styles.bar}
  />
);

const styles = Theme.createStyle({
  bar: { height: 44.5 + Theme.TOP_OFFSET, borderBottomWidth: 0.5, borderBottomColor: Theme.color_line },
  middle: { height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 92 },
  atStart: { alignItems: 'flex-start', paddingLeft: 12 },
  afterBack: { alignItems: 'flex-start', paddingLeft: 40 },
  title: { flexDirection: 'row', alignItems: 'center', height: 44, maxWidth: '100%' },
  name: {
    ...Theme.commonStyles.font_title_lg,
    ...Theme.barNameSize(17, 24),
    flexShrink: 1,
    marginRight: 6,
    fontWeight: '700',
  },
  right: { paddingHorizontal: 0 },
  edit: { height: 44, justifyContent: 'center', paddingHorizontal: 8 },
  more: { paddingLeft: 8, paddingRight: 16 },
});
