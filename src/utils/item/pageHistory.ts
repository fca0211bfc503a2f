import { PageHistoryController } from '../page/PageHistoryController';

/** The open goods details. */
export const pageHistory = new PageHistoryController();
