import { Modal } from '@/components/overlay/Modal';
import * as Theme from '@/components/theme/Theme';
import type { OwnStall } from '@/framework/api/records/seller';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { contactRows, type ProfileRow } from './profileRows';
import { StallRow } from './StallRow';

interface Props {
  stall?: OwnStall;
  onEditPhones: () => unknown;
  onEditText: (row: ProfileRow) => unknown;
}

/** The Wangwang account belongs to the owner and is shared by all of their stalls. */
const editWangwang = (): void =>
  Modal.alert('是否去个人联系方式页设置/修改联系方式旺旺？', '', [
    {
      text: '确定',
      style: { color: Theme.color_hightlight },
      onPress: () => Navigator.to('ROUTES_USER_PERSIONAL_INFO'),
    },
    { text: '取消', style: { color: Theme.color_base_ } },
  ]);

/** The contacts of a stall. */
export const ContactRows = ({ stall, onEditPhones, onEditText }: Props) => {
  const user = useStored(STATEKEYS.USER_INFO);
  // Only a loaded stall can lack a value.
  const displayText = (text?: string): string => (stall ? text || '未填写' : '');
  const wangwang = stall?.wangwang_contact || user?.wangwang_contact;
  return (
    <>
      <StallRow title="手机号码" value={displayText(stall?.phone)} disabled={!stall} onPress={onEditPhones} />
      <StallRow title="旺旺" value={displayText(wangwang)} disabled={!stall} onPress={editWangwang} />
      {contactRows.map((row) => (
        <StallRow
          key={row.field}
          title={row.title}
          value={displayText(stall?.[row.field])}
          disabled={!stall}
          onPress={() => onEditText(row)}
        />
      ))}
    </>
  );
};
