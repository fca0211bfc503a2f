import { ApiClient } from '../../../framework/api/ApiClient';
import type { FactoryOrderRequest } from '../../../framework/api/records/factory';
import { PendingOperation } from '../../../utils/pending/PendingOperation';

/**
 * Sends a request to a factory, and returns its id. The platform can't be asked what has become of one whose answer was
 * lost: before another is sent, `isWantedAgain` asks its user.
 */
export const sendOrder = async (
  request: FactoryOrderRequest,
  isWantedAgain: () => Promise<boolean>,
): Promise<number | undefined> => {
  const sending = new PendingOperation<{ id?: number }, undefined>(`ask factory ${request.factoryID}`, () =>
    Promise.reject(new Error('Nobody can tell')),
  );
  await sending.findLastOutcome().catch(async (unknown: unknown) => {
    if (!(await isWantedAgain())) throw unknown;
  });
  const { id } = await sending.run(
    undefined,
    async () => (await ApiClient.factory.createOrderInfoByCode(request)).data ?? {},
  );
  return id;
};
