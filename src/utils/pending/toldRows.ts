import { isLeftOut } from '@/framework/api/lists/sentCount';

/**
 * The rows by which it is decided whether something was done. The platform leaves out a list where there is nothing; here
 * it may as well have lost it, and what is only missing would be sent again, or taken for deleted.
 */
export const toldRows = <Row>(rows: Row[]): Row[] => {
  if (isLeftOut(rows)) throw new Error('获取数据失败');
  return rows;
};
