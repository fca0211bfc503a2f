import { memo } from 'react';
import { Image, Text, View } from 'react-native';
import { Label } from '@/components/badge/Label';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import new_factory from '@/components/vosk-img/new_factory.png';
import type { Factory } from '@/framework/api/records/factory';
import { Navigator } from '@/framework/navigation/Navigator';
import { useStored } from '@/framework/store/useStored';
import { isCollected, toggleCollect } from './factoryFollows';
import { KindIcon, TrustBadge } from './FactoryMarks';
import { DataType, getFormatedOverview } from './getFormatedOverview';

interface Props {
  item: Factory;
  isAlwaysShowIntentionCount?: boolean;
}

/** From this number of customers on, it is shown; below it, the factory is marked as new. */
const MANY = 15;

const Figures = ({ item }: { item: Factory }) => {
  const figures = [
    getFormatedOverview(DataType.employeesCount, item.minEmployeesCount, item.maxEmployeesCount, '人'),
    getFormatedOverview(undefined, item.minEstablishYear, item.maxEstablishYear, '年'),
    getFormatedOverview(undefined, item.minArea, item.maxArea, '平'),
  ];
  return (
    <View style={styles.figures}>
      {figures.map(({ value, unit }, index) => (
        <Text key={index} style={[styles.figure, index > 0 && styles.nextFigure]}>
          {value + unit}
        </Text>
      ))}
    </View>
  );
};

const CollectButton = ({ item }: { item: Factory }) => {
  const isMarked = useStored(() => isCollected(item));
  const color = isMarked ? Theme.color_hightlight : Theme.color_base;
  return (
    <PressArea aria-pressed={isMarked} onPress={() => void toggleCollect(item)} style={styles.half}>
      <ZIcon type={isMarked ? GLYPHS.collected : GLYPHS.collect} size={16} color={color} />
      <Text style={[styles.footText, { color }]}>{isMarked ? '已收藏' : '收藏'}</Text>
    </PressArea>
  );
};

/** A factory in any list. */
export const FactoryListItem = memo(function FactoryListItem({ item, isAlwaysShowIntentionCount }: Props) {
  const { id, name, cases, categorys, cityName, services, intentionCount } = item;
  const [example] = cases;
  return (
    <View style={styles.row}>
      <PressArea
        onPress={() => Navigator.to('ROUTES_FACTORY_DETAIL', { id })}
        pressedOpacity={Theme.press.card}
        style={styles.main}
      >
        {example?.picture ? (
          <ImageExtra source={example.picture} style={styles.picture} />
        ) : (
          <View style={[styles.picture, styles.noPicture]}>
            <ZIcon type={GLYPHS.factory} size={48} color={Theme.companions.disabled} />
          </View>
        )}
        <View style={styles.words}>
          <View style={styles.line}>
            <KindIcon type={item.type} />
            <Text numberOfLines={Theme.nameLines} ellipsizeMode="tail" style={styles.name}>
              {name}
            </Text>
          </View>
          <View style={styles.line}>
            <Text numberOfLines={1} ellipsizeMode="tail" style={styles.trades}>
              {categorys.map((category) => category.name).join('、') || '暂无主营'}
            </Text>
            <ZIcon type={GLYPHS.place} size={12} color={Theme.color_secondary} marginRight={3} />
            <Text style={styles.city}>{cityName}</Text>
          </View>
          <Figures item={item} />
          <View style={styles.tags}>
            <TrustBadge isStrength={item.isStrength} depositPaid={item.depositPaid} />
            {services.map((service) => (
              <Label key={service.name} kind="trade">
                {service.name}
              </Label>
            ))}
          </View>
        </View>
      </PressArea>
      <View style={styles.foot}>
        <View style={styles.half}>
          {isAlwaysShowIntentionCount || intentionCount > MANY ? (
            <>
              <ZIcon type={GLYPHS.customers} size={16} color={Theme.color_system_btn} />
              <Text style={styles.footText}>{`${intentionCount || 0}意向客户`}</Text>
            </>
          ) : (
            <Image source={new_factory} aria-label="新入驻" style={styles.isNew} />
          )}
        </View>
        <View style={styles.divider} />
        <CollectButton item={item} />
      </View>
    </View>
  );
});

const PICTURE = Theme.halfIfEnlarged(96);

const styles = Theme.createStyle({
  row: { marginBottom: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  main: { flexDirection: 'row', paddingVertical: 12 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: Theme.radius_md },
  noPicture: { alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.companions.chip_fill },
  words: { flex: 1, minHeight: PICTURE, justifyContent: 'space-between', gap: 3, marginLeft: 12 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '700', color: Theme.color_theme_darker },
  trades: { flex: 1, marginRight: 8, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  city: { fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  figure: { fontSize: 12, lineHeight: 16, color: Theme.color_base_ },
  // With enlarged text, each figure may begin a line.
  nextFigure: Theme.isEnlarged ? {} : { paddingLeft: 8, borderLeftWidth: 1, borderLeftColor: Theme.color_gray },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 5, minHeight: 22, marginTop: 2 },
  foot: { ...Theme.borderStyle.border_shallow_top, height: 40, flexDirection: 'row', alignItems: 'center' },
  half: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  footText: { marginLeft: 6, fontSize: 12, lineHeight: 18, color: Theme.color_base },
  isNew: { width: 56, height: 20 },
  divider: { width: 1, height: 16, backgroundColor: Theme.color_gray },
});
