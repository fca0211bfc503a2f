import { PageHistoryController } from '../page/PageHistoryController';

/** The open stall pages. */
export const pageHistory = new PageHistoryController();
