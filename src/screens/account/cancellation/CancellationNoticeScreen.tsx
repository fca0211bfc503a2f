import { ScrollView, Text, View } from 'react-native';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import { currentPage } from '@/framework/navigation/Page';
import { FootButton } from '@/components/form/FootButton';
import { useHasApple } from '../useHasApple';
import { cancellation } from './cancellation';
import { cancellationStyles } from './cancellationStyles';
import { getOwnStalls, loadOwnStalls } from './ownStalls';

const GOODBYE =
  '很遗憾，Tavo网无法继续为您提供服务，感谢您一直以来的陪伴。注销账号前，请您确认以下信息，Tavo网将审核以下条件，以保证您的账号安全。';

const conditions = (logins: string): string[] => [
  '1、账号钱包余额为0（需 新账号余额 + 待转移余额 = 0）；',
  '2、所有代发订单已交易完结（交易完成 或 交易关闭）；',
  '3、所有售后单已完结（不存在未完成的退款单和退货单）；',
  `4、账户解除了所有第三方应用授权登录（含${logins}）；`,
  '5、如手机账号绑定了档口，需档口联系官方客服解绑该手机号。',
];

/** People with a stall must be warned first: without the lists it doesn't go on. */
const next = async (): Promise<void> => {
  const page = currentPage();
  if (!getOwnStalls()) {
    Toast.loading('加载中', 10);
    await loadOwnStalls();
    if (getOwnStalls()) Toast.hide();
  }
  const stalls = getOwnStalls();
  if (!page.isInSight()) return;
  if (!stalls) Toast.fail('账号信息获取失败，请稍后再试', 1.5);
  else if (stalls.length > 0) page.to('ROUTES_CANCELLATION_SHOPS');
  else await cancellation(page);
};

/** What has to be done before an account can be cancelled. */
export default function CancellationNoticeScreen() {
  const hasApple = useHasApple();
  const logins = ['微信登录', 'QQ登录', '旺旺登录', ...(hasApple ? ['苹果账号登录'] : [])].join('、');
  return (
    <Screen headerTitle="注销服务" headerProps={cancellationStyles.header} style={cancellationStyles.screen}>
      <ScrollView style={cancellationStyles.body}>
        <View style={cancellationStyles.notice}>
          <Text style={cancellationStyles.noticeText}>{GOODBYE}</Text>
        </View>
        {(hasApple === undefined ? [] : conditions(logins)).map((text) => (
          <Text key={text} style={cancellationStyles.text}>
            {text}
          </Text>
        ))}
      </ScrollView>
      <FootButton text="确认注销" onPress={next} />
    </Screen>
  );
}
