import { Modal } from '@/components/overlay/Modal';
import { Toast } from '@/components/overlay/Toast';
import { pickContact } from '@/platform/contacts';
import { applyForContacts } from '../permissions/applyForPermission';

export interface SelectedContact {
  name: string;
  phone: string;
}

/** Only digits; mobile numbers lose their country code. */
export const plainNumber = (number: string): string => {
  const digits = number.replaceAll(/\D/g, '');
  return /^(?:00)?86(1\d{10})$/.exec(digits)?.[1] ?? digits;
};

const chooseNumber = (numbers: readonly string[]): Promise<string | undefined> =>
  new Promise((resolve) => {
    if (numbers.length < 2) return resolve(numbers[0]);
    let chosen: string | undefined;
    const rows = numbers.map((number) => ({ text: number, onPress: () => (chosen = number) }));
    Modal.showAction('', '选择号码', rows, 'CONTACT_NUMBERS', () => resolve(chosen));
  });

/** A contact that the user has chosen; undefined when they cancel. */
export const selectContact = async (): Promise<SelectedContact | undefined> => {
  if (!(await applyForContacts())) return undefined;
  try {
    const contact = await pickContact();
    if (!contact) return undefined;
    if (contact.numbers.length === 0) {
      Toast.info('该联系人没有电话号码');
      return undefined;
    }
    const number = await chooseNumber(contact.numbers);
    if (number === undefined) return undefined;
    return { name: contact.name, phone: plainNumber(number) };
  } catch (error) {
    console.log('联系人未读取', error);
    Toast.fail('选取联系人失败');
    return undefined;
  }
};
