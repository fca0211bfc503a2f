import { Alert } from '../../components/overlay/Alert';

export const confirmOutOfStock = (): Promise<boolean> =>
  new Promise((resolve) =>
    Alert.alert({
      message: '您下单的商品含缺货的商品，建议您跟档口再次确定是否有货再下单。',
      cancelText: '我再想想',
      confirmText: '确定下单',
      onCancel: () => resolve(false),
      onConfirm: () => resolve(true),
    }),
  );
