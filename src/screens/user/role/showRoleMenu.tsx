import { Fragment } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { modalHide, modalShow } from '@/components/overlay/modalShow';
import * as Theme from '@/components/theme/Theme';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import type { RoleRecord } from '../info/processInfo';
import { createShop, isActing, onSelectRole, roleOptions } from './onSelectRole';
import { UserRoleRow } from './UserRoleRow';

const KEY = 'USER_ROLE_MENU';

/** All roles of the user. On a slow network their stalls may load while the list is open. */
const Roles = ({ onChoose }: { onChoose: (record: RoleRecord) => void }) => {
  useStored(STATEKEYS.USER_SHOP_LIST);
  useStored(STATEKEYS.USER_INVALID_SHOP_LIST);
  return roleOptions().map((record, index) => (
    <Fragment key={index}>
      {index > 0 && <View style={styles.line} />}
      <UserRoleRow data={record} isSelected={isActing(record)} onPress={() => onChoose(record)} />
    </Fragment>
  ));
};

/** Lets the user choose a role, in a list `top` points below the screen's upper edge. */
export const showRoleMenu = (top: number): void => {
  const closeAndRun = (action: () => unknown): void => {
    modalHide(KEY);
    void action();
  };
  modalShow(
    {
      modalKey: KEY,
      animationType: 'fade',
      maskClosable: true,
      useRNModal: false,
      role: 'dialog',
      label: '切换身份',
      contentWrapperStyle: { justifyContent: 'flex-start', paddingTop: top, paddingBottom: 0 },
    },
    <View style={styles.menu}>
      <ScrollView bounces={false} style={styles.list}>
        <Roles onChoose={(record) => closeAndRun(() => onSelectRole(record))} />
      </ScrollView>
      <PressArea onPress={() => closeAndRun(createShop)} style={styles.footer}>
        <ZIcon type={GLYPHS.stall} size={20} color={Theme.color_base_} />
        <Text style={styles.apply}>申请入驻店铺</Text>
      </PressArea>
    </View>,
  );
};

const styles = Theme.createStyle({
  menu: {
    width: Theme.SCREEN_WIDTH,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  list: { maxHeight: Theme.SCREEN_HEIGHT / 2, flexGrow: 0 },
  line: { height: 1, marginLeft: 16, backgroundColor: Theme.color_line },
  footer: {
    ...Theme.borderStyle.border_shallow_top,
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  apply: { ...Theme.commonStyles.top_view_title, marginLeft: 8 },
});
