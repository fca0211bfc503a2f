import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { PressArea } from '../form/PressArea';
import { SwipeRow } from './SwipeRow';
import * as Theme from '../theme/Theme';

interface Props {
  rowKey: string;
  disabled?: boolean;
  onDelete: () => unknown;
  children: ReactNode;
}

const WIDTH = 64;

/** A row with a "删除" button, shown by swiping to the left. */
export const SwipeToDelete = ({ rowKey, disabled, onDelete, children }: Props) => (
  <SwipeRow
    rowKey={rowKey}
    disabled={disabled}
    actionsWidth={WIDTH}
    renderActions={(close) => (
      <PressArea
        onPress={() => {
          close();
          return onDelete();
        }}
        style={styles.button}
      >
        <Text style={styles.text}>删除</Text>
      </PressArea>
    )}
  >
    {children}
  </SwipeRow>
);

const styles = Theme.createStyle({
  button: { width: WIDTH, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.color_hightlight },
  text: { fontSize: 14, lineHeight: 20, fontWeight: Theme.text_weight_medium, color: Theme.color_background },
});
