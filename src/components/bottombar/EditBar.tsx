import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CheckBox } from '../form/CheckBox';
import { BackKey } from '../overlay/BackKey';
import * as Theme from '../theme/Theme';
import { BottomBar } from './BottomBar';

interface Props {
  isAllTicked: boolean;
  /** For lists that distinguish "some selected" from "none selected". */
  isAnyTicked?: boolean;
  onTickAll: () => void;
  /** Ends the editing, for lists that are also shown without this bar. The phone's back button does the same. */
  onDone?: () => void;
  /** `BarTool` and `BarPill`: the actions for the selected rows. */
  children?: ReactNode;
}

/** The bar below a list with selectable rows. */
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
  // Aligned with the check boxes of the rows.
  mark: { marginLeft: 12 },
  tools: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
});
