import { createRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { HorizontalScroll } from '@/components/list/HorizontalScroll';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { CaptureView, type CaptureHandle } from '@/platform/capture';
import { BillsTotal } from './BillsTotal';
import { exportBills } from './exportBills';
import { toPictures, toSheet } from './reportedBills';
import { LongBillsTable, ReportedBillsTable } from './ReportedBillsTable';

interface State {
  /** The picture that is being saved. */
  place?: number;
}

/** What a stall has to prepare for a report, as a table that can be saved as pictures. */
export default class NotificationReportedBillsScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_NOTIFICATION_REPORTED_BILLS'>,
  State
> {
  override state: State = {};

  // A browser loses them when it reloads the page.
  private items = Array.isArray(this.navigationParams.items) ? this.navigationParams.items.filter(Boolean) : [];
  private sheet = toSheet(this.items);
  private pictures = toPictures(this.sheet.rows);
  private savedPictures = 0;
  private shopName =
    this.items[0]?.shopName ||
    Store.get(STATEKEYS.USER_SHOP_INFO)?.shop_name ||
    this.items.find(({ shopName }) => shopName)?.shopName;
  private copy = createRef<CaptureHandle>();

  private drawPicture = async (place: number): Promise<CaptureHandle> => {
    await this.setStateSafelySync({ place });
    if (!this.copy.current) throw new Error('页面已关闭');
    return this.copy.current;
  };

  private export = async (): Promise<void> => {
    this.savedPictures = await exportBills(this.pictures.length, this.savedPictures, this.drawPicture);
    this.setStateSafely({ place: undefined });
  };

  private renderHead(part = '') {
    const { reportedTime } = this.navigationParams;
    return (
      <>
        <Text style={styles.greeting}>
          {this.shopName && <Text style={styles.name}>{`${this.shopName} `}</Text>}
          档主，您好
        </Text>
        <Text style={styles.note}>
          {`您有以下报单${reportedTime ? `（${reportedTime}）` : ''}需要进行备货：${part}`}
        </Text>
      </>
    );
  }

  private renderPicture(place: number) {
    const { length } = this.pictures;
    return (
      <CaptureView key={place} ref={this.copy} aria-hidden style={[styles.content, styles.copy]}>
        {this.renderHead(length > 1 ? `\n第 ${place + 1} 张，共 ${length} 张` : '')}
        <ReportedBillsTable rows={this.pictures[place] ?? []} sheet={place === length - 1 ? this.sheet : undefined} />
      </CaptureView>
    );
  }

  override render() {
    const { place } = this.state;
    return (
      <Screen headerTitle={this.navigationParams.title || '备货提醒'} style={styles.page}>
        {place !== undefined && this.renderPicture(place)}
        {/* The content has nothing to press: the keyboard can scroll it only if it can get the focus. */}
        <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
          {this.renderHead()}
          <HorizontalScroll tabIndex={0}>
            <LongBillsTable rows={this.sheet.rows} />
          </HorizontalScroll>
        </ScrollView>
        <View style={styles.bar}>
          <View style={styles.total}>
            <BillsTotal sheet={this.sheet} />
          </View>
          <BarPill isLone name="导出备货单" onPress={this.export} style={styles.button} />
        </View>
      </Screen>
    );
  }
}

/** Wide enough for the figures on any phone. */
const COPY_WIDTH = Math.max(320, Theme.SCREEN_WIDTH);

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  content: { padding: 16, backgroundColor: Theme.color_background },
  // Outside the screen, in full length.
  copy: { position: 'absolute', top: 0, left: -COPY_WIDTH, width: COPY_WIDTH },
  total: { marginRight: 8, paddingVertical: 4 },
  button: { minHeight: 48, marginRight: 12 },
  greeting: { fontSize: 20, lineHeight: 28, color: Theme.color_theme_darker },
  name: { fontWeight: Theme.text_weight_medium, color: Theme.color_hightlight },
  note: { marginTop: 4, marginBottom: 12, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  bar: {
    minHeight: 48 + Theme.IPHONE_X_LANDSCOPE,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    flexDirection: 'row',
    flexWrap: Theme.rowWrap,
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderTopWidth: Theme.border_width_sm,
    borderTopColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
});
