import { confirmCall, dial } from '@/components/overlay/confirmCall';
import { showAction } from '@/components/overlay/showAction';
import { isIOS } from '@/components/theme/Theme';

/** iOS shows its own confirmation before it dials. */
const call = (number: string): unknown => (isIOS ? dial(number) : confirmCall(number));

export const showPhoneSelectorAlert = (numbers: readonly string[]): void =>
  showAction(
    '请选择电话号码',
    '',
    numbers.map((number) => ({ text: number, onPress: () => call(number) })),
    'ACTION_MODAL',
  );

/** Calls the only number, or lets the user choose one. */
export const handlePhoneClick = (numbers: readonly string[]): void => {
  const given = numbers.map((number) => number.trim()).filter(Boolean);
  const [only] = given;
  if (given.length > 1) showPhoneSelectorAlert(given);
  else if (only) call(only);
};
