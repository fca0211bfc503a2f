import { BarPill } from '@/components/bottombar/BarPill';
import { BottomBar } from '@/components/bottombar/BottomBar';
import { TwinButtons } from '@/components/form/TwinButtons';
import * as Theme from '@/components/theme/Theme';
import type { Receiver } from '@/framework/api/records/address';
import { Navigator } from '@/framework/navigation/Navigator';

interface Props {
  isForOrder: boolean;
  temp?: Receiver;
}

/** Ways to a new address. An order can also go to one that isn't kept. */
export const AddressListFooter = ({ isForOrder, temp }: Props) => {
  const create = (): void => Navigator.to('ROUTES_ADDRESS_EDIT', { type: 'create', isUse: isForOrder });
  const openTemp = (): void =>
    Navigator.to(
      'ROUTES_ADDRESS_EDIT',
      temp ? { type: 'edit', isTemp: true, addressInfo: temp } : { type: 'create', isTemp: true, isUse: true },
    );
  return (
    <BottomBar>
      {isForOrder ? (
        <TwinButtons
          left={{ name: '新建收货地址', onPress: create }}
          right={{ name: temp ? '修改临时地址' : '使用临时地址', onPress: openTemp }}
          leftColor="ink"
          size="sheet"
          style={styles.twins}
        />
      ) : (
        <BarPill name="新建收货地址" isLone onPress={create} style={styles.whole} />
      )}
    </BottomBar>
  );
};

const styles = Theme.createStyle({
  // With the bar's own room 16 from the edges.
  twins: { flex: 1, marginHorizontal: 12 },
  whole: { flex: 1, marginHorizontal: 8 },
});
