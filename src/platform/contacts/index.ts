import type { PickContact } from './types';

/**
 * The older picker: it hands over the chosen person itself. The newer one looks them up afterwards, which an iPhone
 * allows only with a permission, and then only for those whom its user has shared with the app.
 */
export const pickContact = (async () => {
  const { presentContactPickerAsync } = await import('expo-contacts/legacy');
  const contact = await presentContactPickerAsync();
  if (!contact) return undefined;
  const { name, phoneNumbers = [] } = contact;
  return { name: name ?? '', numbers: phoneNumbers.flatMap(({ number }) => number ?? []) };
}) satisfies PickContact;
