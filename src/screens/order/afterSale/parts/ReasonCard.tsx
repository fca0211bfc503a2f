import { useRef, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ListEditItem } from '@/components/list/ListEditItem';
import * as Theme from '@/components/theme/Theme';
import { showDescriptionInput } from '@/parts/order/reasons/showDescriptionInput';
import { showRefundReasonSelector, showReturnReasonSelector } from '@/parts/order/reasons/showReasonSelector';
import { InsetCard } from '@/screens/order/detail/InsetCard';

interface Props {
  kind: 'refund' | 'return';
  reason: string;
  desc: string;
  /** Without them the card is read-only. */
  onReasonChange?: (reason: string) => void;
  onDescChange?: (desc: string) => void;
  title?: string;
  /** The title of the sheet of reasons, and the placeholder of the description. */
  prompts?: { reason: string; desc: string };
  style?: StyleProp<ViewStyle>;
  /** Below the description. */
  children?: ReactNode;
}

const kinds = {
  refund: { name: '退款', select: showRefundReasonSelector },
  return: { name: '退货', select: showReturnReasonSelector },
};

export const selectReason = (
  kind: Props['kind'],
  selectedReason: string,
  onSelect: (reason: string) => void,
  title = `选择${kinds[kind].name}原因`,
) => kinds[kind].select({ title, selectedReason, onSelect });

/** The reason and the description of a refund or return. */
export const ReasonCard = (props: Props) => {
  const { kind, reason, desc, prompts, onReasonChange, onDescChange, children } = props;
  const { name } = kinds[kind];
  /** What people have typed before they went back, perhaps by mistake. */
  const unconfirmed = useRef<string>(undefined);
  const editDescription = (): void =>
    showDescriptionInput({
      desc: unconfirmed.current ?? desc,
      title: `填写${name}说明`,
      placeholder: prompts?.desc ?? `请填写${name}说明`,
      onType: (text) => {
        unconfirmed.current = text;
      },
      onChnage: (text) => {
        unconfirmed.current = undefined;
        onDescChange?.(text);
      },
    });
  return (
    <InsetCard title={props.title ?? `${name}原因`} style={props.style}>
      <ListEditItem
        title="原因"
        extraInfo={reason}
        placeHolder="未选择"
        arrow={Boolean(onReasonChange)}
        touchable={Boolean(onReasonChange)}
        onPress={() => onReasonChange && selectReason(kind, reason, onReasonChange, prompts?.reason)}
        listStyle={styles.row}
      />
      <ListEditItem
        title="说明"
        extraInfo={desc}
        placeHolder="未填写"
        arrow={Boolean(onDescChange)}
        touchable={Boolean(onDescChange)}
        onPress={editDescription}
        hiddenBorder={!children}
        listStyle={styles.row}
      />
      {children}
    </InsetCard>
  );
};

const styles = Theme.createStyle({ row: { width: '100%', paddingHorizontal: 0 } });
