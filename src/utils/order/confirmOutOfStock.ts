import { ask } from '@/components/overlay/ask';

export const confirmOutOfStock = (): Promise<boolean> =>
  ask({
    message: '您下单的商品含缺货的商品，建议您跟档口再次确定是否有货再下单。',
    cancelText: '我再想想',
    confirmText: '确定下单',
  });
