import { act, fireEvent } from '@testing-library/react';
import { vi } from 'vitest';
import { hasPendingRequests } from '@/framework/api/exchange/pendingRequests';

/** One thing that a list can be filtered or ordered by, as people find it on the screen. */
export interface Filter {
  /** A button of the bar, an entry of a menu that opens below it, or one of the drawer. */
  where: 'bar' | 'menu' | 'drawer';
  /** What the entry stands under. */
  title: string;
  name: string;
  /** It takes the place of the others under its title. */
  isOneOf: boolean;
  /** In a menu with two columns: the entry on the left. */
  of?: string;
  /** The menu's place in the bar. */
  menu?: number;
}

const ICONS = /[\uE000-\uF8FF]/g;

const all = (selector: string, within: ParentNode = document): HTMLElement[] => [
  ...within.querySelectorAll<HTMLElement>(selector),
];
const isA = (role: string, element: Element): boolean => element.getAttribute('role') === role;
const isOn = (element: Element): boolean =>
  [element.getAttribute('aria-selected'), element.getAttribute('aria-checked')].includes('true');

/** What is written on it, without icons and without a smaller second line. */
const nameOf = (element: HTMLElement): string => {
  const texts = [...all('[dir]', element), element].map(({ textContent }) => textContent?.replace(ICONS, '').trim());
  return (element.getAttribute('aria-label') ?? texts.find(Boolean) ?? '').replace('，已选', '');
};

/** Until nothing is left that the page waits for. */
export const settle = (): Promise<void> =>
  act(async () => {
    await vi.dynamicImportSettled();
    for (let quiet = 0; quiet < 5; quiet += 1) {
      await vi.advanceTimersByTimeAsync(50);
      await new Promise((resolve) => setImmediate(resolve));
      if (hasPendingRequests()) quiet = 0;
    }
  });

const press = async (element: HTMLElement | undefined, name: string): Promise<void> => {
  if (!element) throw new Error(`There is no ${name}`);
  fireEvent.click(element);
  await settle();
};

const drawer = (): HTMLElement | undefined => all('[role=dialog]').at(-1);
const isBelow = (element: Element): boolean => !drawer()?.contains(element);
const buttonOf = (name: string, within?: ParentNode): HTMLElement | undefined =>
  all('[role=button]', within).findLast((button) => nameOf(button).startsWith(name));

const inDrawer = (): [Filter, HTMLElement][] => {
  const open = drawer();
  let title = '';
  const found: [Filter, HTMLElement][] = [];
  for (const element of open ? all('[role=heading], [role=radio], [role=checkbox], [role=switch]', open) : []) {
    const name = nameOf(element);
    if (isA('heading', element)) title = name.replace(/\s+多选$/, '');
    else {
      const own = isA('switch', element) ? name : title;
      found.push([{ where: 'drawer', title: own, name, isOneOf: isA('radio', element) }, element]);
    }
  }
  return found;
};

/** Those of the drawer, while it is open. */
export const drawerFilters = (): Filter[] => inDrawer().map(([filter]) => filter);

const openDrawer = async (): Promise<void> => {
  const button = buttonOf('筛选');
  if (!drawer() && button) await press(button, '筛选');
};

const closeDrawer = async (): Promise<void> => {
  const open = drawer();
  if (open) await press(buttonOf('完成', open) ?? buttonOf('确定', open), '确定');
};

/** Whether the drawer has a button for that. */
export const resetDrawer = async (): Promise<boolean> => {
  await openDrawer();
  const reset = buttonOf('重置', drawer());
  if (reset) await press(reset, '重置');
  await closeDrawer();
  return Boolean(reset);
};

const menuButtons = (): HTMLElement[] =>
  all('[role=button][aria-expanded]').filter((one) => nameOf(one) !== '更多操作' && isBelow(one));

/** Its entries, in one column or two. */
const openMenu = async (place = 0): Promise<{ left: HTMLElement[]; right: HTMLElement[] }> => {
  const before = new Set(all('[role]'));
  await press(menuButtons()[place], 'menu');
  const entries = all('[role=tab], [role=radio], [role=checkbox]').filter((one) => !before.has(one));
  const left = entries.filter((one) => isA('tab', one));
  return { left, right: entries.filter((one) => !left.includes(one)) };
};

const readMenu = async (button: HTMLElement, menu: number): Promise<Filter[]> => {
  const title = nameOf(button);
  const { left, right } = await openMenu(menu);
  const parent = left.find(isOn);
  const found = right.map((one): Filter => ({
    where: 'menu',
    title,
    name: nameOf(one),
    isOneOf: true,
    menu,
    of: parent && nameOf(parent),
  }));
  // A wheel with days opens over the page.
  if (drawer()) await closeDrawer();
  else await press(menuButtons()[menu], title);
  return found;
};

/** The bar is where the drawer's button or the menus are. */
const bar = (): ParentNode =>
  (all('[role=button]').find((one) => isBelow(one) && nameOf(one).startsWith('筛选')) ?? menuButtons()[0])
    ?.parentElement ?? document;

const barButtons = (): HTMLElement[] => all('[role=tab], [role=checkbox]', bar()).filter((one) => nameOf(one));

/** What the bar says is chosen. */
export const readBar = (): string[] => [
  ...barButtons().map((one) => `${nameOf(one)} ${isOn(one)}`),
  ...menuButtons().map(nameOf),
];

/** All that the list in sight can be filtered and ordered by. */
export const readFilters = async (): Promise<Filter[]> => {
  await settle();
  const shown = barButtons().map((one): Filter => ({
    where: 'bar',
    title: nameOf(one),
    name: nameOf(one),
    isOneOf: true,
  }));
  const menus: Filter[] = [];
  for (const [place, button] of menuButtons().entries()) menus.push(...(await readMenu(button, place)));
  await openDrawer();
  const side = drawerFilters();
  await closeDrawer();
  return [...shown, ...menus, ...side];
};

export const choose = async ({ where, title, name, menu, of }: Filter): Promise<void> => {
  if (where === 'drawer') {
    await openDrawer();
    const [, element] = inDrawer().find(([one]) => one.title === title && one.name === name) ?? [];
    await press(element, `${title} ${name}`);
    return buttonOf('确定', drawer()) ? closeDrawer() : undefined;
  }
  await closeDrawer();
  if (where === 'bar')
    return press(
      barButtons().find((one) => nameOf(one) === name),
      name,
    );
  const { left, right } = await openMenu(menu);
  if (of)
    await press(
      left.find((one) => nameOf(one) === of),
      of,
    );
  const entries = of ? all('[role=checkbox]') : right;
  await press(
    entries.findLast((one) => nameOf(one) === name),
    name,
  );
  const confirm = buttonOf('确定');
  if (confirm) await press(confirm, '确定');
};

/** Takes a choice back; where something is always chosen, the first takes its place. */
export const giveUp = async (filter: Filter): Promise<void> => {
  const { where, name, menu, of } = filter;
  if (where === 'drawer') return choose(filter);
  await closeDrawer();
  if (where === 'bar') {
    const find = () => barButtons().find((one) => nameOf(one) === name);
    const button = find();
    if (button && isA('checkbox', button)) await press(button, name);
    if (find() && isOn(find()!)) await press(barButtons()[0], name);
    return undefined;
  }
  const { left, right } = await openMenu(menu);
  const [first] = left.length > 0 ? left : right;
  if (first && (!of || nameOf(first).startsWith('全部')) && !isA('checkbox', first)) return press(first, nameOf(first));
  await press(menuButtons()[menu ?? 0], name);
  return choose(filter);
};
