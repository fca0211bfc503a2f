import { orEmpty, type Lists } from '../lists/Lists';
/** 0 picked up, 1 in transit, 2 being delivered, 3 signed for, 4 not delivered, 5 problem, 6 signed for on return. */
export type ExpressStatus = '0' | '1' | '2' | '3' | '4' | '5' | '6';

export interface ExpressTrackEntry {
  time: string;
  /** What happened. */
  status: string;
}

/** The tracking data of a package. */
export interface ExpressTrackInfo {
  /** 0: the courier knows the package. */
  status: number;
  /** `list` begins with the latest entry. */
  result: { deliverystatus: ExpressStatus; list: ExpressTrackEntry[] };
}

export const expressTrackInfo: Lists<ExpressTrackInfo> = { result: { list: orEmpty() } };
