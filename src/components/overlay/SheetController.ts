/** How a sheet's promise is settled. */
export const ESheetControllerExecute = { resolve: 'resolve', reject: 'reject' } as const;
type Execute = keyof typeof ESheetControllerExecute;

export interface SheetEntry {
  resolve?: (value?: unknown) => void;
  reject?: (value?: unknown) => void;
  /** Present while the sheet is open. */
  promise?: Promise<unknown>;
  /** Opens the sheet again after a temporary close. */
  factory?: () => void;
  isUnique?: boolean;
}

const KEY_RESOLVE = '_resolve';
const KEY_REJECT = '_reject';

/**
 * The promises of open sheets. The opener registers `resolve` and `reject` here; the sheet calls one of them from its
 * buttons and again when it closes. Only the first call counts.
 */
export class SheetController {
  static readonly KEY_RESOLVE = KEY_RESOLVE;
  static readonly KEY_REJECT = KEY_REJECT;
  static readonly map = new Map<string, SheetEntry>();

  static setMapItem = (key: string, entry: SheetEntry): void => void SheetController.map.set(key, entry);
  static deleteMapItem = (key: string): boolean => SheetController.map.delete(key);
  static clearMapItem = (): void => SheetController.map.clear();
  static getMapItem = (key: string): SheetEntry | undefined => SheetController.map.get(key);
  static hasMapItem = (key: string): boolean => SheetController.map.has(key);
  static getMapKeys = () => SheetController.map.keys();
  static getMapValues = () => SheetController.map.values();
  static getMapEntries = () => SheetController.map.entries();

  static _resolve = (key: string, value?: unknown): void => settleSheet(key, 'resolve', value);
  static _reject = (key: string, value?: unknown): void => settleSheet(key, 'reject', value);

  /** Settles the promise, but keeps the function that opens the sheet again, if there is one. */
  static _closeTemporary = (key: string, execute: Execute, value?: unknown): void => {
    const entry = SheetController.map.get(key);
    if (!entry) return;
    const { factory, isUnique } = entry;
    entry[execute]?.(value);
    SheetController.map.delete(key);
    if (factory && !isUnique) SheetController.map.set(key, { factory, isUnique });
  };
}

const settleSheet = (key: string, execute: Execute, value: unknown): void => {
  if (key === KEY_RESOLVE || key === KEY_REJECT) return;
  SheetController.map.get(key)?.[execute]?.(value);
  SheetController.map.delete(key);
};
