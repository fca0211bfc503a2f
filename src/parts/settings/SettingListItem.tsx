import { View } from 'react-native';
import { ListEditItem, type ListEditItemProps } from '@/components/list/ListEditItem';
import * as Theme from '@/components/theme/Theme';
import { settingStyles } from './settingStyles';

export interface SettingListItemProps extends ListEditItemProps {
  /** For the first row below a header. */
  showTopBorder?: boolean;
}

/** The row of every list of settings. */
export const SettingListItem = ({ showTopBorder, listStyle, rightExtraStyle, ...row }: SettingListItemProps) => (
  <View>
    <ListEditItem
      {...row}
      hiddenBorder
      titleStyle={styles.title}
      rightExtraStyle={rightExtraStyle ?? settingStyles.rightText}
      listStyle={[settingStyles.listHeight, listStyle, showTopBorder && settingStyles.topBorder]}
    />
    <View style={styles.line} />
  </View>
);

const styles = Theme.createStyle({
  title: { ...Theme.commonStyles.font_button_text, fontWeight: '400' },
  line: { ...Theme.borderStyle.border_bottom_shallow, position: 'absolute', left: 16, right: 0, bottom: 0 },
});
