import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';

/** Stands where a screen isn't built yet. `npm test` lists them. */
export const PlannedScreen = () => (
  <Screen headerTitle="敬请期待">
    <Placeholder title="该功能即将开放" />
  </Screen>
);
