interface Contact {
  name?: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  company?: string;
}

/** iPhones give a chosen contact's names one by one, and no whole one. */
export const nameOf = ({ name, firstName = '', middleName, lastName = '', company = '' }: Contact): string =>
  name || (middleName ? [firstName, middleName, lastName].join(' ').trim() : lastName + firstName) || company;
