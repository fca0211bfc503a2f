import { View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import * as Theme from '@/components/theme/Theme';
import type { Visitor } from '../LiveSocket';
import { LiveVisitorItem } from './LiveVisitorItem';
import { visibleVisitors, visitorText, withoutVisitor, withVisitor } from './visitors';

interface State {
  list: readonly Visitor[];
}

/** Shows briefly who enters the room and who buys. */
export class LiveVisitorTicker extends SafeStateComp<object, State> {
  override state: State = { list: [] };

  addVisitor = (visitor: Visitor): void => {
    if (!this.unmount) this.setState(({ list }) => ({ list: withVisitor(list, visitor) }));
  };

  itemEnd = (id: string): void => {
    if (!this.unmount) this.setState(({ list }) => ({ list: withoutVisitor(list, id) }));
  };

  override render() {
    return (
      <View aria-hidden pointerEvents="none" style={styles.area}>
        {visibleVisitors(this.state.list).map((visitor, index) => (
          <LiveVisitorItem
            key={visitor.id}
            text={visitorText(visitor)}
            color={index % 2 === 0 ? '#FF5A23' : '#F8274F'}
            onEnd={() => this.itemEnd(visitor.id)}
          />
        ))}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  area: { height: 88, justifyContent: 'flex-end', alignItems: 'flex-start', rowGap: 5 },
});
