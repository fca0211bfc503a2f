import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import { channelMap } from '@/framework/config/enums/shareLog';
import { openGoods } from '../goods/openGoods';
import { accountOf, isOffShelf, timeOf, type UploadedGoods } from './recordTexts';

export const RECORD_HEIGHT = 88;
export const RECORD_PICTURE = Theme.halfIfEnlarged(64);

interface Props {
  item: UploadedGoods;
  /** Shown in front of the name. */
  nameLabel?: string;
}

/** A goods that was uploaded, shared or saved: the target, the time, and the user's name. */
export const UploadRecordItem = ({ item, nameLabel }: Props) => {
  const channel = channelMap.get(item.channel);
  return (
    <View style={styles.row}>
      <PressArea
        aria-label={`查看宝贝 ${item.itemNo ?? ''}`}
        hitSlop={4}
        onPress={() => openGoods({ gid: item.goodsID, item_pic_url: item.itemPic, item_no: item.itemNo })}
      >
        <ImageExtra source={item.itemPic} resizeMode="cover" style={styles.picture} />
      </PressArea>
      <View style={styles.content}>
        <View style={styles.line}>
          <View style={styles.title}>
            {isOffShelf(item) && <Text style={styles.offShelf}>已下架</Text>}
            <Text numberOfLines={2} style={styles.itemNo}>
              {item.itemNo}
            </Text>
          </View>
          <Text style={styles.time}>{timeOf(item)}</Text>
        </View>
        <View style={styles.line}>
          <View style={styles.way}>
            <Text style={styles.label}>方式:</Text>
            {channel && (
              <Text style={[styles.channel, { backgroundColor: Theme.getChannelColor(channel) }]}>{channel}</Text>
            )}
          </View>
          <Text numberOfLines={1} style={[styles.account, !item.itemUserNick && styles.label]}>
            {nameLabel && <Text style={styles.label}>{nameLabel}</Text>}
            {accountOf(item)}
          </Text>
        </View>
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  row: {
    flexDirection: 'row',
    minHeight: RECORD_HEIGHT,
    marginBottom: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  picture: { width: RECORD_PICTURE, height: RECORD_PICTURE, borderRadius: 4 },
  content: { flex: 1, justifyContent: 'space-between', marginLeft: 12 },
  line: {
    flexDirection: 'row',
    flexWrap: Theme.rowWrap,
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
  title: { flex: 1, flexBasis: 60, flexDirection: 'row', alignItems: 'flex-start', marginRight: 8 },
  offShelf: {
    flexShrink: 0,
    marginTop: 1,
    marginRight: 6,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: Theme.color_hightlight,
    borderRadius: 3,
    fontSize: 10,
    lineHeight: 14,
    color: Theme.color_hightlight,
  },
  itemNo: { ...Theme.commonStyles.desc_title_bold, flexShrink: 1, lineHeight: 18 },
  time: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: Theme.color_secondary },
  way: { flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 12, lineHeight: 16, color: Theme.color_secondary },
  channel: {
    marginLeft: 4,
    paddingHorizontal: 5,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 16,
    color: Theme.color_background,
    overflow: 'hidden',
  },
  account: {
    flexShrink: 1,
    marginLeft: Theme.halfIfEnlarged(12),
    fontSize: 12,
    lineHeight: 16,
    color: Theme.color_theme_darker,
  },
});
