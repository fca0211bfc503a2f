import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { FactoryDetail } from '@/framework/api/records/factory';
import { DataType, getFormatedOverview } from '@/parts/factory/getFormatedOverview';

type Figure = [type: DataType, min: number, max: number, unit: string];

const figuresOf = (factory: FactoryDetail): Figure[][] => [
  [
    [DataType.area, factory.minArea, factory.maxArea, '㎡'],
    [DataType.employeesCount, factory.minEmployeesCount, factory.maxEmployeesCount, '人'],
    [DataType.establishYear, factory.minEstablishYear, factory.maxEstablishYear, '年'],
  ],
  [
    [DataType.annualTurnover, factory.minAnnualTurnover, factory.maxAnnualTurnover, '万'],
    [DataType.dailyCount, factory.minDailyCount, factory.maxDailyCount, '件'],
    [DataType.reserveCount, factory.minReserveCount, factory.maxReserveCount, '件'],
  ],
];

const Cell = ({ figure, isFirst }: { figure: Figure; isFirst: boolean }) => {
  const { name, value, unit } = getFormatedOverview(...figure);
  return (
    <View style={[styles.cell, !isFirst && styles.nextCell]}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
        {value}
        <Text style={styles.unit}>{` ${unit}`}</Text>
      </Text>
      <Text style={styles.name}>{name}</Text>
    </View>
  );
};

/** How large a factory is, in six figures. */
export const FactoryOverview = ({ factory }: { factory: FactoryDetail }) => (
  <View style={styles.block}>
    {figuresOf(factory).map((line, index) => (
      <View key={index} style={[styles.line, index > 0 && styles.nextLine]}>
        {line.map((figure, column) => (
          <Cell key={figure[0]} figure={figure} isFirst={column === 0} />
        ))}
      </View>
    ))}
  </View>
);

const styles = Theme.createStyle({
  block: { marginBottom: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  line: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, paddingVertical: 10 },
  nextLine: Theme.borderStyle.border_shallow_top,
  cell: { flex: 1, minWidth: 90, alignItems: 'center', paddingHorizontal: 4 },
  nextCell: { borderLeftWidth: Theme.isEnlarged ? 0 : 1, borderLeftColor: Theme.color_line },
  value: { fontSize: 18, lineHeight: 24, fontWeight: '700', color: Theme.color_theme_darker },
  unit: { fontSize: 11, fontWeight: '400', color: Theme.color_base },
  name: { fontSize: 11, lineHeight: 16, color: Theme.color_secondary },
});
