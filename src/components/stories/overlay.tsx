import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '../form/Button';
import { TextInput } from '../form/TextInput';
import { showSlideMenu } from '../menu/showSlideMenu';
import { Alert } from '../overlay/Alert';
import { confirmCall } from '../overlay/confirmCall';
import { DrawerTop } from '../overlay/DrawerTop';
import { Modal } from '../overlay/Modal';
import { openSheet } from '../overlay/openSheet';
import { closeSliderInside, Slider } from '../overlay/Slider';
import { Toast } from '../overlay/Toast';
import { ToastCustom } from '../overlay/ToastCustom';
import * as Theme from '../theme/Theme';
import { showMarketSelect } from '../sheet/showMarketSelect';
import { showLiveShareSheet } from '../sheet/showLiveShareSheet';
import { showNewsShareSheet } from '../sheet/showNewsShareSheet';
import { UpdateDialog } from '../update/UpdateDialog';
import { ImageViewer } from '../viewer/ImageViewer';
import type { NewsPost } from '@/framework/api/records/post';
import type { Story } from './Story';

type Opener = [label: string, open: () => unknown];

const openers = (title: string, list: Opener[]): Story => ({
  title,
  render: () => (
    <View style={styles.row}>
      {list.map(([label, open]) => (
        <Button key={label} onPress={() => void open()}>
          {label}
        </Button>
      ))}
    </View>
  ),
});

const sizes = ['S', 'M', 'L', 'XL', 'XXL', 'XXXL', '均码'].map((label, value) => ({ value, label }));

/** Drawings with different aspect ratios that need no server. */
const drawn = (width: number, height: number, colour: string) => ({
  url: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${colour}"/><circle cx="50%" cy="50%" r="120" fill="#fff"/></svg>`,
  )}`,
});
const pictures = [
  drawn(800, 800, '#A8744F'),
  drawn(750, 2400, '#4F6B8A'),
  drawn(1200, 600, '#7C8F5A'),
  { url: 'data:,' },
];

const long = '广州沙河南城二楼B区档口的秋冬新款加绒加厚宽松显瘦连帽卫衣，Tavo-88667755-XXXXXXXXXXL均有现货';

const post = {
  title: '秋冬新款羊毛大衣',
  goods_wap_url: 'https://example.com/goods/1',
  img_list: [pictures[0]?.url],
  video_url: '',
} as NewsPost;

const Panel = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.panel}>
    <Text style={styles.heading}>筛选</Text>
    <Button onPress={onClose}>关闭</Button>
  </View>
);

const openSlider = (): void =>
  Modal.open(
    {
      modalKey: 'story_slider',
      backgroundColor: 'transparent',
      contentWrapperStyle: styles.toEdge,
      onRequestClose: closeSliderInside,
    },
    <Slider viewWidth={Theme.SCREEN_WIDTH * 0.8} onCloseSlider={() => Modal.hide('story_slider')}>
      <Panel onClose={closeSliderInside} />
    </Slider>,
  );

const offerUpdate = (): void => {
  const close = (): void => Modal.hide();
  const info = { version: '7.0.0', desc: '1.进货车可以按档口结算 2.找同款更快' };
  Modal.open({ animationType: 'fade', onRequestClose: close }, <UpdateDialog info={info} onClose={close} />);
};

const SheetAnswer = () => {
  const [answer, setAnswer] = useState('未选择');
  const ask = async (): Promise<void> => {
    const size = await openSheet<string>({ label: '选择尺码' }, (close) => (
      <View style={styles.sheet}>
        <Text style={styles.heading}>选择尺码</Text>
        <TextInput placeholder="备注" style={styles.field} />
        <View style={styles.row}>
          {sizes.map(({ label }) => (
            <Button key={label} onPress={() => close(label)}>
              {label}
            </Button>
          ))}
        </View>
      </View>
    ));
    setAnswer(size ?? '未选择');
  };
  return (
    <View style={styles.row}>
      <Button onPress={() => void ask()}>选择尺码</Button>
      <Text style={Theme.commonStyles.font_base}>{answer}</Text>
    </View>
  );
};

export const stories: Story[] = [
  openers('轻提示', [
    ['文字', () => Toast.info('请选择颜色和数量')],
    ['成功', () => Toast.success('收藏成功')],
    ['失败', () => Toast.fail('上传失败, 请稍后重试')],
    ['断网', () => Toast.offline('网络连接已断开')],
    ['加载', () => Toast.loading('加载中', 3)],
    ['长文字', () => Toast.info('该档口已开启退换货服务，收到商品后7天内可以申请退货，运费由买家承担', Toast.SHORT)],
    ['图标框', () => ToastCustom.open({ type: 'warn', message: '库存不足' })],
  ]),
  openers('对话框', [
    [
      '取消关注',
      () =>
        Alert.alert({
          title: '取消关注',
          message: '取消关注后将无法收到档口上新提醒，确定取消？',
          cancelText: '我再想想',
          confirmText: '继续取消',
        }),
    ],
    ['一个按钮', () => Alert.alert({ message: '订单已提交，请等待档口发货', confirmText: '知道了' })],
    ['两个选择', () => Modal.alert('提示', '确定删除这条记录吗？', [{ text: '取消' }, { text: '删除' }])],
    ['三个选择', () => Modal.alert('', '选择图片来源', [{ text: '拍照' }, { text: '相册' }, { text: '取消' }])],
    [
      '长内容',
      () => Modal.alert('发货须知', '当天17:00前付款的订单当天拿货，次日发出。'.repeat(12), [{ text: '知道了' }]),
    ],
    ['呼叫', () => confirmCall('020-81234567')],
    ['新版本', offerUpdate],
  ]),
  openers('底部弹层', [
    ['操作', () => Modal.showAction('保存图片', '共9张', [{ text: '保存图片到相册' }, { text: '分享给好友' }])],
    ['只有取消', () => Modal.showAction()],
    [
      '滚轮',
      () => Modal.showPicker('尺码', sizes, { currentIndex: 3, onFinished: (_, { label }) => Toast.info(label) }),
    ],
    [
      '商家所在地',
      () => showMarketSelect({ onConfirm: (...place) => Toast.info(place.map((area) => area.areaName).join(' ')) }),
    ],
    ['分享直播间', () => showLiveShareSheet()],
    ['分享动态', () => showNewsShareSheet(post)],
    ['不能分享', () => showNewsShareSheet({ ...post, goods_wap_url: '' })],
    ['滚轮和提示', () => Modal.showPicker('尺码', sizes, { tips: '尺码偏小，建议拍大一码' })],
  ]),
  openers('很长的文字', [
    [
      '长对话框',
      () =>
        Alert.alert({
          title: long,
          message: long.repeat(12),
          cancelText: '我再想一想吧',
          confirmText: '确定并继续支付',
        }),
    ],
    ['长按钮', () => Modal.alert(long, long, [{ text: '暂时不要保存' }, { text: '保存并通知档口' }])],
    [
      '长操作',
      () =>
        Modal.showAction(
          long,
          long,
          Array.from({ length: 16 }, (_, index) => ({ text: `${index + 1} ${long}` })),
        ),
    ],
    ['长滚轮', () => Modal.showPicker(long, [...sizes, { value: 9, label: long }], { currentIndex: 7, tips: long })],
    ['长提示框', () => ToastCustom.open({ type: 'warn', message: long })],
    ['长成功', () => Toast.success(long, Toast.SHORT)],
    ['长加载', () => Toast.loading(long, 3)],
  ]),
  openers('抽屉', [
    ['底部', () => DrawerTop.show({ drawerHeight: 240, label: '筛选', content: <Panel onClose={DrawerTop.hide} /> })],
    ['右侧', openSlider],
    ['更多菜单', () => showSlideMenu()],
  ]),
  openers('看大图', [
    ['四张', () => ImageViewer.open({ imageUrls: pictures })],
    [
      '一张和说明',
      () =>
        ImageViewer.open({
          imageUrls: pictures.slice(0, 1),
          renderFooter: () => <Text style={styles.caption}>纯棉长袖，支持来样定制</Text>,
        }),
    ],
  ]),
  { title: '等待结果', render: () => <SheetAnswer /> },
];

const styles = Theme.createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  sheet: {
    width: Theme.SCREEN_WIDTH,
    gap: 16,
    padding: 16,
    paddingBottom: 24 + Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  panel: { flex: 1, gap: 16, padding: 16, alignItems: 'center', backgroundColor: Theme.color_background },
  toEdge: { paddingBottom: 0 },
  caption: { padding: 16, fontSize: 14, lineHeight: 20, color: Theme.color_background, textAlign: 'center' },
  heading: { ...Theme.commonStyles.font_title_lg, textAlign: 'center' },
  field: { height: 40, paddingHorizontal: 12, borderRadius: 8, backgroundColor: Theme.color_background_gray },
});
