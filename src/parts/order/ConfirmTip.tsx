import { Text, View } from 'react-native';
import { CheckBox } from '@/components/form/CheckBox';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';

interface Props {
  showCheckbox?: boolean;
  checked?: boolean;
  onChange?: (checked: boolean) => void;
  showShowReturnAgreement?: boolean;
  showDaifaServiceQualityAgreement?: boolean;
}

/** A link to a help page with rules that the buyer accepts. */
const Rule = ({ name, nav }: { name: string; nav: string }) => (
  <Text role="link" style={styles.link} onPress={() => Navigator.to('ROUTES_HELP_CENTER', { nav })}>
    {name}
  </Text>
);

/** The rules that a buyer accepts by ordering. */
export const ConfirmTip = (props: Props) => {
  const { showCheckbox, checked = false, onChange, showShowReturnAgreement, showDaifaServiceQualityAgreement } = props;
  return (
    <View style={styles.bar}>
      {showCheckbox ? (
        <CheckBox
          checked={checked}
          aria-label="阅读并同意协议"
          hitSlop={{ top: 13, bottom: 13, left: 12, right: 4 }}
          onChange={() => onChange?.(!checked)}
          style={styles.box}
        />
      ) : (
        <ZIcon type={GLYPHS.info} size={16} color={Theme.color_system_btn} marginRight={8} />
      )}
      <Text style={styles.text}>
        阅读并同意
        <Rule name="《Tavo货源代发合作协议》" nav="daifa_service_protocol" />
        {showShowReturnAgreement && (
          <>
            ，同意并接受
            <Rule name="《档口退货规则》" nav="shop_return_rule" />
          </>
        )}
        {showDaifaServiceQualityAgreement && (
          <>
            ，同意并接受
            <Rule name="《代发服务质检规则》" nav="daifa_service_rules" />
          </>
        )}
      </Text>
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
    borderColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  box: { width: 18, height: 18 },
  text: { ...Theme.commonStyles.font_brief, flex: 1 },
  link: { color: Theme.color_system_btn },
});
