import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import type { Fen } from './money';

/** The contact options of a dropship team. Those that it doesn't offer are empty. */
export interface TeamContacts {
  /** Several numbers are joined by "/". */
  mobile: string;
  qq: string;
  wangwang: string;
  /** The picture of a QR code. */
  wechat: string;
  /** A link to the team's customer service. */
  cloudService: string;
  otherContact: string;
}

/** A team that fetches the goods from the stalls and sends them to the buyer's customers. Fees are in fen. */
export interface DaifaTeam extends TeamContacts {
  id: number;
  serviceName: string;
  /** Joined by ",": "1" serves orders of spot goods only, "2" comes from Douyin, "3" lets buyers pick up. */
  tag: string;
  priority: number;
  serviceSite: number;

  /** Per piece. */
  serviceFee: Fen;
  /** Per piece; 0: the team doesn't check quality. */
  serviceCheckFee: Fen;
  /** 0: the team doesn't record videos of packages. */
  deliveryVideoFee: Fen;
  returnVideoFee: Fen;
  /** The service fee is shown as part of the postage. */
  displayServiceFeeToPostage: boolean;

  returnContact: string;
  returnPhone: string;
  returnAddress: string;
  returnProvinceCityDistrict: string;

  /** Region ids. */
  deliveryProvince: number;
  deliveryCity: number;
  deliveryDistrict: number;
  deliveryContact: string;
  deliveryPhone: string;
  deliveryAddress: string;

  selfPickupLocation: string;
  selfPickupLocUrl: string;
}

/** The fields needed to contact a team. */
export type ReachableTeam = TeamContacts & Pick<DaifaTeam, 'serviceName'>;

/** A gift or a box that a team adds to a package. */
export interface TeamProduct {
  id: number;
  name: string;
  img: string;
  /** Fen per piece. */
  fee: Fen;
}

/** A courier that a team uses. */
export interface PostageTemplate {
  id: number;
  expressName: string;
  /** 1: belongs to the postage discount. */
  type: number;
  isDefault: Flag;
}

/** When a package is sent if some of its goods are missing. */
export interface SendTypeItem {
  val: number;
  /** Contains the title between curly quotes. */
  question: string;
  answer: string;
}

export interface DaifaReminder {
  tips: string[];
  siteName: string;
  teamName: string;
}

export const daifaReminder: Lists<DaifaReminder> = { tips: orEmpty() };

/** Whether goods of a stall can be ordered. */
export interface StallDaifa {
  shopID: number;
  isExists: boolean;
  isOutOfService: boolean;
  /** True or not 0: a team is open. */
  status: boolean | number;
}
