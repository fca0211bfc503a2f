import { PressArea } from '@/components/form/PressArea';
import { Toggle } from '@/components/form/Toggle';
import { SettingListItem } from '@/parts/settings/SettingListItem';

interface Props {
  title: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

/** The whole row takes the finger; the keyboard and screen readers find the switch. */
export const FormSwitch = ({ title, isOn, onChange }: Props) => (
  <PressArea role="none" onPress={() => onChange(!isOn)}>
    <SettingListItem
      title={title}
      touchable={false}
      extraInfo={<Toggle label={title} isOn={isOn} onChange={onChange} />}
    />
  </PressArea>
);
