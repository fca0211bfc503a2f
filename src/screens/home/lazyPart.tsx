import { useEffect, useState, type ComponentType } from 'react';
import { Text, View } from 'react-native';
import { afterInteractions } from '../../components/base/afterInteractions';
import { Placeholder } from '../../components/page/Placeholder';
import * as Theme from '../../components/theme/Theme';

type Status = 'waiting' | 'ready' | 'failed';

/** A page whose code comes when it is first shown, and which is built once nothing moves any more. */
export const lazyPart = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) => {
  let Part: ComponentType<Props> | undefined;

  return function LazyPart(props: Props) {
    const [status, setStatus] = useState<Status>('waiting');
    const isWaiting = status === 'waiting';

    useEffect(() => {
      if (!isWaiting) return undefined;
      let isGone = false;
      const settle = (next: Status) => (): void => {
        if (!isGone) setStatus(next);
      };
      Promise.all([load(), afterInteractions()])
        .then(([module]) => {
          Part = module.default;
        })
        .then(settle('ready'), settle('failed'));
      return () => {
        isGone = true;
      };
    }, [isWaiting]);

    if (status === 'ready' && Part) return <Part {...props} />;
    return (
      <View style={styles.page}>
        {isWaiting ? (
          <Text style={styles.text}>加载中</Text>
        ) : (
          <Placeholder type="networking" buttonOnPress={() => setStatus('waiting')} />
        )}
      </View>
    );
  };
};

const styles = Theme.createStyle({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.color_background },
  text: { fontSize: 16, color: '#333' },
});
