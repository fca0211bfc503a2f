import type { PickContact } from './types';

export const pickContact = (async () => {
  const { Contact } = await import('expo-contacts');
  const contact = await Contact.presentPicker();
  if (!contact) return undefined;
  const [name, phones] = await Promise.all([contact.getFullName(), contact.getPhones()]);
  return { name, numbers: phones.flatMap(({ number }) => number ?? []) };
}) satisfies PickContact;
