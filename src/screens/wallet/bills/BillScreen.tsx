import type { ReactNode, Ref } from 'react';
import type { View } from 'react-native';
import { menuHeader } from '@/components/header/menuHeader';
import { SwitchTag } from '@/components/header/SwitchTag';
import { Screen } from '@/components/page/Screen';

interface Props {
  title: string;
  /** Opens the bills of the other service. */
  onSwitch: () => void;
  /** For the hint that points at the switch. */
  switchRef?: Ref<View>;
  children: ReactNode;
}

export const BillScreen = ({ title, onSwitch, switchRef, children }: Props) => (
  <Screen
    headerTitle={title}
    headerProps={{ titleExtra: <SwitchTag ref={switchRef} onPress={onSwitch} />, ...menuHeader }}
  >
    {children}
  </Screen>
);
