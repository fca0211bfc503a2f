import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CheckBox } from '../form/CheckBox';
import { BackKey } from '../overlay/BackKey';
import * as Theme from '../theme/Theme';
import { BottomBar } from './BottomBar';

interface Props {
  isAllTicked: boolean;
  /** For lists that also tell "some" from "none". */
  isAnyTicked?: boolean;
  onTickAll: () => void;
  /** Ends the editing, where the list can also be seen without this bar. The phone's back key does so, too. */
  onDone?: () => void;
  /** `BarTool` and `BarPill`: what can be done to the ticked rows. */
  children?: ReactNode;
}

/** The bar under a list whose rows can be ticked. */
export const EditBar = ({ isAllTicked, isAnyTicked = false, onTickAll, onDone, children }: Props) => (
  <BottomBar>
    {onDone && <BackKey onPress={onDone} />}
    <CheckBox
      checked={isAllTicked || isAnyTicked}
      showAnySelected={!isAllTicked}
      label="全选"
      hitSlop={{ left: 4, right: 4 }}
      onChange={onTickAll}
      style={styles.mark}
    />
    <View style={styles.tools}>{children}</View>
  </BottomBar>
);

const styles = Theme.createStyle({
  // In line with the ticks of the rows.
  mark: { marginLeft: 12 },
  tools: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
});
