import { useContext, useEffect } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { UserContext } from '@/framework/session/UserContext';
import { childKey } from '@/framework/store/stateKey';
import { useStored } from '@/framework/store/useStored';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { Fabs } from '../indicator/Fabs';
import { tabCount } from '../tabbar/tabCount';
import * as Theme from '../theme/Theme';

export interface ExtraButtonProps {
  /** "more" shows three dots; anything else a plus, with a dot while there are unread messages or goods in the cart. */
  type?: string;
  /** The icon for the plus variant. */
  iconType?: string;
  /** The icon colour for the "more" variant. */
  iconColor?: string;
  /** A dark round background for headers over pictures; only for the "more" variant. */
  showShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  /** Menu entries to leave out. */
  blackList?: string[];
}

/** Functions of the services that the button needs; set at start-up, because components must not import services. */
export const extraButtonServices = {
  checkLogin: (): Promise<unknown> => Promise.resolve(false),
  updateDaifaCartCount: (): Promise<unknown> => Promise.resolve(),
  fetchMsgCaption: (): Promise<unknown> => Promise.resolve(),
  showSlideMenu: (_options: { blackList?: string[] }): void => undefined,
};

/** Loads the counts into the Store. After a failure the old value stays. */
const refreshCounts = async (): Promise<void> => {
  const { checkLogin, updateDaifaCartCount, fetchMsgCaption } = extraButtonServices;
  try {
    if (await checkLogin()) await Promise.all([updateDaifaCartCount(), fetchMsgCaption()]);
  } catch (error) {
    console.log('角标读取失败', error);
  }
};

const hasNews = (): boolean => tabCount('cart') + tabCount('notification') > 0;

/** Opens the slide-out menu from the right end of a header. */
export const ExtraButton = (props: ExtraButtonProps) => {
  const { type, iconType = GLYPHS.menu, iconColor = '#333', showShadow, style, indicatorStyle, blackList } = props;
  const isMore = type === 'more';
  const isDotted = useStored(hasNews) && !isMore;
  const site = useStored(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zdid'));
  const isLogged = Boolean(useContext(UserContext).user?.isLogged);
  useEffect(() => void refreshCounts(), [site, isLogged]);
  return (
    <PressArea
      aria-label={isDotted ? '更多，有新消息或进货车商品' : '更多'}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={() => extraButtonServices.showSlideMenu({ blackList })}
      style={[styles.button, style]}
    >
      {isMore && showShadow && <View style={styles.shadow} />}
      <ZIcon type={isMore ? GLYPHS.more : iconType} size={20} color={isMore ? iconColor : '#333'} />
      {isDotted && <Fabs style={[styles.dot, indicatorStyle]} />}
    </PressArea>
  );
};

const styles = Theme.createStyle({
  button: { paddingVertical: 8, paddingHorizontal: Theme.halfIfEnlarged(16) },
  shadow: {
    position: 'absolute',
    top: 2,
    alignSelf: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  dot: { top: 7, right: 16 },
});
