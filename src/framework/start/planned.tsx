import { Text } from 'react-native';
import { Screen } from '../../components/page/Screen';
import * as Theme from '../../components/theme/Theme';

export interface PlannedScreen {
  screen: () => React.JSX.Element;
  /** The screen that belongs here. */
  planned: string;
}

/** One plain page for a screen that isn't built yet. `npm test` lists them. */
export const planned = (name: string): PlannedScreen => {
  const Planned = () => (
    <Screen headerTitle="尚未开放">
      <Text style={styles.name}>{`${name} 还在建设中`}</Text>
    </Screen>
  );
  return { screen: Planned, planned: name };
};

const styles = Theme.createStyle({
  name: { ...Theme.commonStyles.font_brief, padding: 24, textAlign: 'center' },
});
