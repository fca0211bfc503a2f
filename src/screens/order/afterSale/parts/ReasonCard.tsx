import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ListEditItem } from '../../../../components/list/ListEditItem';
import * as Theme from '../../../../components/theme/Theme';
import { showDescriptionInput } from '../../../../parts/order/reasons/showDescriptionInput';
import { showRefundReasonSelector, showReturnReasonSelector } from '../../../../parts/order/reasons/showReasonSelector';
import { InsetCard } from '../../detail/InsetCard';

interface Props {
  kind: 'refund' | 'return';
  reason: string;
  desc: string;
  /** Without them nothing can be changed. */
  onReasonChange?: (reason: string) => void;
  onDescChange?: (desc: string) => void;
  title?: string;
  /** Heads the sheet of reasons, and stands in the empty description. */
  asks?: { reason: string; desc: string };
  style?: StyleProp<ViewStyle>;
  /** Below the description. */
  children?: ReactNode;
}

const words = {
  refund: { name: '退款', select: showRefundReasonSelector },
  return: { name: '退货', select: showReturnReasonSelector },
};

export const askReason = (
  kind: Props['kind'],
  selectedReason: string,
  onSelect: (reason: string) => void,
  title = `选择${words[kind].name}原因`,
) => words[kind].select({ title, selectedReason, onSelect });

/** Why the buyer wants a refund or return. */
export const ReasonCard = (props: Props) => {
  const { kind, reason, desc, asks, onReasonChange, onDescChange, children } = props;
  const { name } = words[kind];
  const describe = (): void =>
    showDescriptionInput({
      desc,
      title: `填写${name}说明`,
      placeholder: asks?.desc ?? `请填写${name}说明`,
      onChnage: onDescChange,
    });
  return (
    <InsetCard title={props.title ?? `${name}原因`} style={props.style}>
      <ListEditItem
        title="原因"
        extraInfo={reason}
        placeHolder="未选择"
        arrow={Boolean(onReasonChange)}
        touchable={Boolean(onReasonChange)}
        onPress={() => onReasonChange && askReason(kind, reason, onReasonChange, asks?.reason)}
        listStyle={styles.row}
      />
      <ListEditItem
        title="说明"
        extraInfo={desc}
        placeHolder="未填写"
        arrow={Boolean(onDescChange)}
        touchable={Boolean(onDescChange)}
        onPress={describe}
        hiddenBorder={!children}
        listStyle={styles.row}
      />
      {children}
    </InsetCard>
  );
};

const styles = Theme.createStyle({ row: { width: '100%', paddingHorizontal: 0 } });
