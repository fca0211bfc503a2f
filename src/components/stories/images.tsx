/*
 * Shows the picture components as catalogue stories: single images in several fits, a looping
 * swiper with dots, a topic block and hearts that float up on a press. The pictures come from
 * paths under sandboxUrl. Pages and Hearts hold state: the swiper reports its page to move the
 * dots, and a heart reports its end to be taken off the list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { sandboxUrl } from '@/framework/config/buildConfig';
import { Button } from '../form/Button';
import { AnimatedHeart } from '../heart/AnimatedHeart';
import { AutoSizeMode, ImageExtra } from '../image/ImageExtra';
import { SwiperDotV2 } from '../indicator/SwiperDot';
import { Swiper } from '../swiper/Swiper';
import * as Theme from '../theme/Theme';
import { TopicBlock } from '../topic/TopicBlock';
import type { Story } from './Story';

/**
 * The colour's name is a folder in this path, and Pages swaps it to get the other pictures.
 */
const coat = `${sandboxUrl}/pictures/goods/coat-trench/卡其/0.jpg`;
/**
 * Used for the swiper's width and for the slide style alike; the two must agree for a page to fill
 * the swiper.
 */
const SLIDE = 240;
const banner = `${sandboxUrl}/pictures/banners/topic-1-750x350.jpg`;

const Pages = () => {
  const [page, setPage] = useState(0);
  const pages = ['卡其', '黑色'].map((colour) => (
    <ImageExtra key={colour} source={coat.replace('卡其', colour)} resizeMode="cover" style={styles.slide} />
  ));
  // The dots take their keys from the page elements and light up where the index equals the
  // reported page.
  return (
    <View style={styles.slide}>
      <Swiper pages={pages} width={SLIDE} isLooping onPageChange={setPage} />
      <View style={styles.dots}>
        {pages.map(({ key }, index) => (
          <View key={key}>{index === page ? SwiperDotV2.active : SwiperDotV2.common}</View>
        ))}
      </View>
    </View>
  );
};

const Hearts = () => {
  // Ids of the hearts on screen, in rising order.
  const [hearts, setHearts] = useState<number[]>([]);
  // A new id is the last one plus 1, or 1 when none is left, so it never equals one still shown.
  // The id also spreads the hearts sideways: 1, 2, 3 and 4 get x 90, 140, 190 and 40. A heart may
  // end after others were added, so its removal filters the latest list and not the one it was
  // rendered with.
  return (
    <View style={styles.video}>
      <Button onPress={() => setHearts([...hearts, (hearts.at(-1) ?? 0) + 1])}>喜欢</Button>
      {hearts.map((id) => (
        <AnimatedHeart
          key={id}
          x={40 + (id % 4) * 50}
          y={60}
          style={styles.heart}
          onEnd={() => setHearts((shown) => shown.filter((other) => other !== id))}
        />
      ))}
    </View>
  );
};

export const stories: Story[] = [
  {
    title: '图片',
    render: () => (
      <View style={styles.row}>
        <ImageExtra source={coat} style={styles.square} />
        <ImageExtra source={{ uri: coat }} resizeMode="cover" style={styles.tall} />
        <ImageExtra source={`${sandboxUrl}/pictures/none.jpg`} style={styles.square} />
        <ImageExtra source={banner} autoSizeMode={AutoSizeMode.height} style={styles.wide} />
      </View>
    ),
  },
  { title: '轮播', render: () => <Pages /> },
  {
    title: '专题',
    render: () => (
      <View style={styles.page}>
        <TopicBlock topic={{ id: 1, img: banner, url: '/pages/wap/topic?id=1', title: '早春风衣', check_num: 3862 }} />
      </View>
    ),
  },
  { title: '点赞', render: () => <Hearts /> },
];

const styles = Theme.createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  square: { width: 100, height: 100 },
  tall: { width: 100, aspectRatio: 0.75 },
  wide: { width: 200 },
  slide: { width: SLIDE, height: SLIDE },
  dots: { position: 'absolute', left: 0, right: 0, bottom: 8, flexDirection: 'row', justifyContent: 'center' },
  page: { marginHorizontal: -16 },
  video: { height: 200, alignItems: 'flex-start', backgroundColor: Theme.color_base_ },
  heart: { width: 100, height: 100 },
});
