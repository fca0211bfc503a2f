import { SwipeToDelete } from '@/components/list/SwipeToDelete';
import { TickRow } from '@/components/list/TickRow';
import type { Receiver } from '@/framework/api/records/address';
import { Navigator } from '@/framework/navigation/Navigator';
import { AddressItem } from './AddressItem';

interface Props {
  address: Receiver;
  isEditing: boolean;
  isTicked: boolean;
  onTick: () => void;
  /** Absent where people only manage their addresses. */
  onChoose?: () => void;
  onDelete: () => unknown;
}

/** An address in the book, to tick while editing, else to choose, edit or swipe away. */
export const ReceiverRow = ({ address, isEditing, isTicked, onTick, onChoose, onDelete }: Props) => {
  const { id, name, is_temp: isTemp } = address;
  const edit = (): void =>
    Navigator.to('ROUTES_ADDRESS_EDIT', { type: 'edit', addressInfo: address, isTemp: Boolean(isTemp) });
  return (
    <SwipeToDelete rowKey={id} disabled={isEditing} onDelete={onDelete}>
      <TickRow isEditing={isEditing} isTicked={isTicked} name={name} onTick={onTick}>
        <AddressItem address={address} onPress={isEditing ? onTick : onChoose} onEdit={isEditing ? undefined : edit} />
      </TickRow>
    </SwipeToDelete>
  );
};
