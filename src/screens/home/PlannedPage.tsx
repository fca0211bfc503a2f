import { Text, View } from 'react-native';
import * as Theme from '../../components/theme/Theme';

/** Stands in the place of a page that isn't built yet. */
export const PlannedPage = ({ name }: { name: string }) => (
  <View style={styles.page}>
    <Text style={styles.title}>尚未开放</Text>
    <Text style={Theme.commonStyles.font_brief}>{`${name} 还在建设中`}</Text>
  </View>
);

const styles = Theme.createStyle({
  page: { flex: 1, alignItems: 'center', paddingTop: 96, backgroundColor: Theme.color_background },
  title: { ...Theme.commonStyles.font_title_lg, marginBottom: 8 },
});
