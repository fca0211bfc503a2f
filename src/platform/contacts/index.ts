import { nameOf } from './nameOf';
import type { PickContact } from './types';

/**
 * The older picker: it returns the chosen contact itself. The newer one reads the contact afterwards, which iPhones
 * allow only with a permission, and then only for contacts that the user has shared with the app.
 */
export const pickContact = (async () => {
  const { presentContactPickerAsync } = await import('expo-contacts/legacy');
  const contact = await presentContactPickerAsync();
  if (!contact) return undefined;
  const { phoneNumbers = [] } = contact;
  return { name: nameOf(contact), numbers: phoneNumbers.flatMap(({ number }) => number ?? []) };
}) satisfies PickContact;
