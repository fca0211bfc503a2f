/** A courier account for prepaid waybills. */
export interface CourierTemplate {
  name?: string;
  code?: string;
  template?: string;
  customerName?: string;
  customerPwd?: string;
  monthCode?: string;
  sendSite?: string;
  remarkPrefix?: string;
  /** Site ids joined by ",". */
  supportSites?: string;
  /** Dropship team ids joined by ",". */
  supportDaifaTeams?: string;
  isDefault?: number;
}

export interface WaybillConfig {
  /** Order sources joined by ",": their packages get no prepaid waybill. */
  noPreExpressOrderSource?: string;
  /** The courier of a stall's free-postage packages. */
  expressForShop?: { sid: number; name: string }[];
  expressVOSK?: CourierTemplate[];
  userInfoKDN?: { businessID: string; apiKey: string };
}

/** Switches and lists that the platform sends, as `readAppConfig` gives them. All of them may be missing. */
export interface AppFeConfig {
  isHttpsVerify?: boolean;

  // Whether updates are offered.
  updateVersion?: boolean;
  updateContent?: string;
  version?: string;
  isCheck?: boolean;
  confirmMessage?: string;
  cancelMessage?: string;
  update?: unknown;
  url?: string;
  md5?: string;
  title?: string;
  desc?: string;

  // Sites by number.
  noQcSite?: number[];
  refundNoShippingFeeOnFailSite?: number[];
  randomlyPagingSites?: number[];
  indexedSites?: number[];
  freeShippingSites?: number[];
  homepageShowVipOnly?: number[];
  siteHideShopYear?: number[];
  siteShowReturnRate?: number[];
  selfPickUpRefundSites?: number[];
  selfPickUpReturnSites?: number[];
  shopApplyBlockedSites?: number[];
  siteCloseImgSearch?: number[];
  siteLoginToSeePrice?: number[];

  // Stalls by number.
  showShopDrive?: number[];
  shopCloseImgSearch?: number[];
  shopForSpecialItemNo?: number[];

  prepayAllowedUserIDs?: number[];
  /** Upload platforms joined by ",". */
  uploadSettingSupport?: string;
  previewImageUltraHD?: number | string;
  adpromoteSize?: number;
  adpromoteSizeForNews?: number;
  /** The homeware channel's markets; `mids` are joined by ",". */
  omewareMarkets?: { site: number; mids: string }[];
  useImgSharingShop?: boolean;
  imgSearchVersion?: number | string;
  express?: WaybillConfig;
}
