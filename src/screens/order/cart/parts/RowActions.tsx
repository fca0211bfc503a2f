import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { CartInfo } from '@/framework/api/records/cart';
import { getFollowStatus } from '@/utils/follow/getFollowStatus';
import type { CartLines } from '../lines/CartLines';

interface Props {
  line: CartInfo;
  isInvalid: boolean;
  cart: CartLines;
  close: () => void;
}

const BUTTON = 64;
export const ACTIONS_WIDTH = 2 * BUTTON;

/** The buttons that a swipe uncovers. */
export const RowActions = ({ line, isInvalid, cart, close }: Props) => {
  const { goodsID, id } = line;
  const [isFollowed, setFollowed] = useState(false);
  useEffect(() => {
    let isUnmounted = false;
    void getFollowStatus(goodsID).then((status) => !isUnmounted && setFollowed(status));
    return () => {
      isUnmounted = true;
    };
  }, [goodsID]);

  const follow = (): Promise<unknown> => {
    close();
    return cart.followAndDelete([goodsID], [id], isInvalid);
  };
  const remove = (): Promise<unknown> => {
    close();
    return cart.deleteDaifaList([id], isInvalid);
  };
  return (
    <>
      <PressArea
        disabled={isFollowed}
        onPress={follow}
        style={[styles.button, isFollowed ? styles.idle : styles.follow]}
      >
        <Text style={styles.text}>{isFollowed ? '已收藏' : '移入\n收藏夹'}</Text>
      </PressArea>
      <PressArea onPress={remove} style={[styles.button, styles.remove]}>
        <Text style={styles.text}>删除</Text>
      </PressArea>
    </>
  );
};

const styles = Theme.createStyle({
  button: { width: BUTTON, alignItems: 'center', justifyContent: 'center' },
  follow: { backgroundColor: Theme.color_base_ },
  idle: { backgroundColor: Theme.color_grey },
  remove: { backgroundColor: Theme.color_theme },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: Theme.color_background },
});
