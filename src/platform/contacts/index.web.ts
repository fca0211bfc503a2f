import { promptChoice } from '../promptChoice';
import type { PickContact, PickedContact } from './types';

const PEOPLE: PickedContact[] = [
  { name: '周佳宁', numbers: ['136 0228 4415'] },
  { name: '陈若溪', numbers: ['+86 159-8876-2043', '020-8765 4321'] },
];

/** Browsers have no contacts. */
export const pickContact = (async () => {
  const index = await promptChoice(
    '选择联系人',
    PEOPLE.map(({ name }) => name),
  );
  return index === undefined ? undefined : PEOPLE[index];
}) satisfies PickContact;
