export type EventAttributes = Record<string, unknown>;

/** The analytics SDK. It records in the background and returns nothing. */
export interface AnalyticsSdk {
  onPageStart: (page: string) => void;
  onPageEnd: (page: string) => void;
  onEvent: (eventId: string) => void;
  onEventWithLable: (eventId: string, label: string) => void;
  onEventWithMap: (eventId: string, attributes: EventAttributes) => void;
  onEventWithMapAndCount: (eventId: string, attributes: EventAttributes, count: number) => void;
  onEventObject: (eventId: string, record: EventAttributes) => void;
}
