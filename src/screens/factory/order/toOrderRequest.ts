import type { FactoryOrderRequest } from '@/framework/api/records/factory';
import { toFen } from '@/utils/money/fen';
import type { OrderValues } from './fields';

/** A day as the platform counts it: its midnight in Unix seconds, without a time zone. */
const toSeconds = (day: string): number => Date.parse(`${day}T00:00:00Z`) / 1000;

/** What the form says, as it is sent. */
export const toOrderRequest = (
  factoryID: string,
  values: OrderValues,
  pictures: readonly string[],
): FactoryOrderRequest => {
  const { count, contactCode, deliveryDate, expiryDate, expectedPrice, ...texts } = values;
  return {
    ...texts,
    factoryID,
    count: Number(count),
    code: contactCode,
    expiryDate: toSeconds(expiryDate),
    deliveryDate: deliveryDate ? toSeconds(deliveryDate) : undefined,
    expectedPrice: expectedPrice ? toFen(expectedPrice) : undefined,
    pictures: pictures.length > 0 ? JSON.stringify({ pictures }) : undefined,
  };
};
