import { PageHistoryController } from '../page/PageHistoryController';

/** The open cart screens. */
export const PageHistory = new PageHistoryController();
