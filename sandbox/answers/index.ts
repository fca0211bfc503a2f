import type { ApiMap } from '../../src/framework/api/apiMap';
import { addresses } from './addresses';
import { afterSale } from './afterSale';
import type { Answers } from './answer';
import * as namespaces from './namespaces';
import { bills, oldBills } from './bills';
import { followed } from './followed';
import { log } from './log';
import { orderChoices } from './orderChoices';
import { orderNotices } from './orderNotices';
import { pay } from './pay';
import { payPassword } from './payPassword';
import { seller } from './seller';
import { shop_data } from './shopData';
import { goodsStock } from './goods/goodsStock';
import { ownStalls } from './stalls/ownStalls';
import { stallDays, stallFigures, stallTakings } from './stalls/stallFigures';
import { stallStock } from './stalls/stallStock';
import { transfers } from './transfers';
import { user } from './user';
import { warehouse } from './warehouse';
import { withdrawals, withdrawing } from './wallet';

/** Everything that the sandbox can answer, by namespace. */
export const answers: { [Namespace in keyof ApiMap]?: Answers<Namespace> } = {
  ...namespaces,
  log: { ...log, ...stallTakings },
  order_commonv2: { ...addresses, ...orderNotices, ...orderChoices },
  pay: { ...pay, ...payPassword, ...withdrawing, ...bills },
  payext: { ...withdrawals, ...transfers },
  seller: { ...seller, ...ownStalls, ...stallStock, ...stallFigures },
  shop_data: { ...shop_data, ...stallDays },
  user: { ...user, ...followed, ...oldBills },
  warehouse: { ...warehouse, ...afterSale, ...goodsStock },
};
