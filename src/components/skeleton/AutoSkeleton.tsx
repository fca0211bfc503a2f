/*
 * Stands in for content with rows of randomly sized bars, or passes the children through when no
 * skeleton is wanted. The container measures itself, and unless a row count is given, that height
 * sets how many rows the next render draws. Weights are drawn anew whenever a line renders, so
 * memo is what keeps the bars from jumping while the props stay equal.
 */
import { memo, useState, type ReactNode } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { drawWeights } from './drawWeights';
import { Skeleton } from './Skeleton';
import { DefaultHeight, SkeletonLine, type SkeletonLineProps } from './SkeletonLine';

export interface AutoSkeletonLineProps extends Omit<SkeletonLineProps, 'weights'> {
  minColumn?: number;
  maxColumn?: number;
  minWeight?: number;
  maxWeight?: number;
}

/** A row of bars with random widths. */
export const AutoSkeletonLine = memo(function AutoSkeletonLine(props: AutoSkeletonLineProps) {
  // With maxColumn alone, minColumn follows it and the number of bars is fixed.
  const { maxColumn = 1, minColumn = maxColumn, minWeight = 10, maxWeight = 50, ...line } = props;
  return <SkeletonLine {...line} weights={drawWeights([minColumn, maxColumn], [minWeight, maxWeight])} />;
});

export interface AutoSkeletonProps extends Omit<AutoSkeletonLineProps, 'style'> {
  isShowSkeleton?: boolean;
  children?: ReactNode;
  /** Without it, the rows fill the height. */
  row?: number;
  style?: StyleProp<ViewStyle>;
  lineStyle?: StyleProp<ViewStyle>;
}

/** Grey rows shown until the content has loaded. */
export const AutoSkeleton = (props: AutoSkeletonProps) => {
  const { isShowSkeleton = false, children, row, style, lineStyle, ...line } = props;
  const [fittingRows, setFittingRows] = useState(0);
  if (!isShowSkeleton) return children;
  const fillHeight = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    // A height of 168 with the default of 28 a row gives 6 rows; a zero height keeps the earlier
    // count.
    if (layout.height) setFittingRows(Math.floor(layout.height / (line.height || 2 * DefaultHeight)));
  };
  return (
    <Skeleton onLayout={fillHeight} style={[styles.rows, style]}>
      {Array.from({ length: row ?? fittingRows }, (_, index) => (
        <AutoSkeletonLine key={index} {...line} style={lineStyle} />
      ))}
    </Skeleton>
  );
};

const styles = Theme.createStyle({
  rows: { justifyContent: 'space-between' },
});
