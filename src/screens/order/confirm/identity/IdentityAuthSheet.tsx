import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { FootButton } from '@/components/form/FootButton';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import { EIdentityAuth, EIdentityAuthMap } from '@/framework/config/enums/goods';
import { SheetFrame } from '@/components/sheet/SheetFrame';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';

interface Props {
  onClose: () => void;
  onDeclared: () => void;
}

const kinds = [...EIdentityAuthMap] as [EIdentityAuth, string][];

const declare = async (type: EIdentityAuth): Promise<void> => {
  const remark = type === EIdentityAuth.other ? EIdentityAuthMap.get(type) : undefined;
  const { code, msg } = await ApiClient.user.postAuthentication({ type, ...(remark && { remark }) });
  if (code !== 0) throw new Error(msg);
};

/** Lets the buyer declare which kind of seller they are. */
export const IdentityAuthSheet = ({ onClose, onDeclared }: Props) => {
  const [chosen, setChosen] = useState<EIdentityAuth>();

  const submit = async (): Promise<void> => {
    if (!chosen) return Toast.info('请选择店主（卖家）身份');
    try {
      await declare(chosen);
      return onDeclared();
    } catch (error) {
      friendlyTipsForError(error, '身份认证失败，请重试', true);
      return undefined;
    }
  };

  return (
    <SheetFrame title="店主身份认证信息" onClose={onClose}>
      <Text style={styles.reason}>
        {'本平台为商贸采购（批发）性质，下单前请先\n'}
        <Text style={styles.highlight}>认证店主（卖家）身份</Text>
      </Text>
      <ScrollView bounces={false} style={styles.kinds}>
        {kinds.map(([type, name]) => (
          <PressArea
            key={type}
            role="radio"
            aria-checked={type === chosen}
            onPress={() => setChosen(type)}
            style={styles.row}
          >
            <Text style={[Theme.commonStyles.font_base, type === chosen && styles.highlight]}>{name}</Text>
            {type === chosen && <ZIcon type={GLYPHS.tick} size={16} color={Theme.color_theme} />}
          </PressArea>
        ))}
      </ScrollView>
      <FootButton isInFrame text="提交认证" onPress={submit} />
    </SheetFrame>
  );
};

const styles = Theme.createStyle({
  reason: {
    ...Theme.commonStyles.info_text,
    paddingHorizontal: 16,
    paddingBottom: 8,
    lineHeight: 20,
    textAlign: 'center',
  },
  highlight: { color: Theme.color_theme },
  kinds: { flexGrow: 0, maxHeight: Theme.SCREEN_HEIGHT * 0.55 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    marginHorizontal: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_line,
  },
});
