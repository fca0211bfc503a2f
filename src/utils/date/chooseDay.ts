import { showPicker } from '@/components/overlay/showPicker';
import { chinaNow } from '@/framework/date/ChinaTime';

interface Choice {
  /** "2027-01-05" */
  day?: string;
  /** The first and last day that can be chosen, counted from today. */
  from: number;
  to: number;
  onChosen: (day: string) => void;
}

const WEEKDAYS = '日一二三四五六';

/** Lets the user choose a day. */
export const chooseDay = (title: string, { day, from, to, onChosen }: Choice): void => {
  const today = chinaNow();
  const days = Array.from({ length: to - from + 1 }, (_, index) => {
    const date = today.addDays(from + index);
    const value = date.format('yyyy-MM-dd');
    return { value, label: `${value} 周${WEEKDAYS[date.weekday]}` };
  });
  const selectedIndex = days.findIndex(({ value }) => value === (day || today.format('yyyy-MM-dd')));
  showPicker(title, days, { currentIndex: Math.max(0, selectedIndex), onFinished: onChosen });
};
