import { Children, type ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import * as Theme from '../theme/Theme';
import { FoldArrow } from './FoldArrow';
import { PressArea } from './PressArea';

export interface SelectBlockProps {
  title?: string;
  /** The tiles, normally `SelectItem`s. */
  list?: readonly ReactNode[];
  /** Always shown, even when the tiles are folded. */
  section?: ReactNode;
  isListBeforeSection?: boolean;
  /** Whether the block can be folded. */
  switchs?: boolean;
  /** The number of tiles that stay visible when folded. */
  minNum?: number;
  hideSwitchButtonWhileLgtNine?: boolean;
  defaultExpand?: boolean;
  /** The block folds again when this changes. */
  selectedCategoryId?: number | string;
  /** The block unfolds if this tile would be hidden. */
  activeIndex?: number;
  style?: StyleProp<ViewStyle>;
}

interface State {
  isHide: boolean;
  selectedCategoryId?: number | string;
}

/** A titled block of selectable tiles that can be folded to its first few. */
export class SelectBlock extends SafeStateComp<SelectBlockProps, State> {
  static getDerivedStateFromProps(props: SelectBlockProps, state: State): State {
    const { selectedCategoryId, defaultExpand, switchs, activeIndex, minNum } = props;
    const isNewCategory = selectedCategoryId !== state.selectedCategoryId;
    const isHide = isNewCategory ? !defaultExpand : state.isHide;
    const hidesActive = !!switchs && activeIndex !== undefined && minNum !== undefined && activeIndex + 1 > minNum;
    return { selectedCategoryId, isHide: isHide && !hidesActive };
  }

  override state: State = {
    isHide: !!this.props.switchs && !this.props.defaultExpand,
    selectedCategoryId: this.props.selectedCategoryId,
  };

  private toggle = (): void => this.setStateSafely({ isHide: !this.state.isHide });

  private renderSwitch(): ReactNode {
    const { isHide } = this.state;
    return (
      <PressArea
        aria-expanded={!isHide}
        hitSlop={{ top: 2, bottom: 2, left: 12 }}
        onPress={this.toggle}
        style={styles.switch}
      >
        <Text style={styles.switchText}>{isHide ? '展开' : '收起'}</Text>
        <FoldArrow isOpen={!isHide} />
      </PressArea>
    );
  }

  override render() {
    const { title, list = [], section, isListBeforeSection, switchs, minNum = 0, style } = this.props;
    const hasSwitch = !!switchs && (!this.props.hideSwitchButtonWhileLgtNine || list.length > 9);
    // Without the switch, hidden tiles could never be shown again.
    const isFolded = hasSwitch && this.state.isHide;
    const tiles = isFolded ? list.slice(0, minNum) : list;
    return (
      <View style={[styles.block, isFolded && minNum === 0 && styles.headOnly, style]}>
        <View style={styles.head}>
          <Text style={styles.title}>{title}</Text>
          {hasSwitch && this.renderSwitch()}
        </View>
        <View style={styles.body}>
          {!isListBeforeSection && section}
          <View style={styles.tiles}>{Children.toArray(tiles)}</View>
          {isListBeforeSection && section}
        </View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  block: {
    width: '100%',
    marginBottom: 8,
    paddingLeft: 12,
    paddingBottom: 16,
    backgroundColor: Theme.color_background,
  },
  headOnly: { paddingBottom: 0 },
  head: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, fontWeight: '600', color: Theme.color_assist },
  switch: { height: 40, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center' },
  switchText: { marginRight: 4, fontSize: 12, color: Theme.color_secondary },
  body: { width: '100%', alignItems: 'center' },
  tiles: { width: '100%', flexDirection: 'row', flexWrap: 'wrap' },
});
