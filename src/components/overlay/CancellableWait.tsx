import { Text } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  words: string;
  onCancel: () => void;
}

/** What a loading toast says where the wait may be long: nothing else can be pressed meanwhile. */
export const CancellableWait = ({ words, onCancel }: Props) => (
  <>
    <Text style={styles.words}>{words}</Text>
    <PressArea onPress={onCancel} style={styles.cancel}>
      <Text style={styles.words}>取消</Text>
    </PressArea>
  </>
);

const styles = Theme.createStyle({
  words: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: Theme.color_background },
  cancel: {
    minWidth: 88,
    height: 44,
    marginTop: 12,
    marginBottom: -10,
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Theme.alpha(Theme.color_background, 0.16),
  },
});
