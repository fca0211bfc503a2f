import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '@/components/form/FootButton';
import { CheckBox } from '@/components/form/CheckBox';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { UploadTool } from '@/framework/api/records/upload';
import { EUploadTool } from '@/framework/config/enums/uploadTools';
import type { UploadPlatformSetting } from './UploadPlatformSetting';

interface Props {
  setting?: UploadPlatformSetting;
  isRemember: boolean;
  onBack: () => void;
  onChoose: (tool: UploadTool) => void;
  onRemember: () => void;
  onSubmit: () => unknown;
}

const getTips = ({ name }: UploadTool): string =>
  name === EUploadTool.VOSK ? 'Tavo货源官方上传服务，支持电脑及APP' : '支持电脑及移动端上传';

/** The upload tools for one shop platform. The choice can be remembered. */
export const ToolPage = ({ setting, isRemember, onBack, onChoose, onRemember, onSubmit }: Props) => (
  <View style={styles.page}>
    <View style={styles.head}>
      <PressArea aria-label="返回" onPress={onBack} style={styles.back}>
        <ZIcon type={GLYPHS.back} size={18} color={Theme.color_base_} />
      </PressArea>
      <Text role="heading" style={Theme.commonStyles.top_view_title_bold}>
        选择上传应用
      </Text>
    </View>
    <ScrollView bounces={false} role="radiogroup" style={styles.tools}>
      {setting?.tools.map((tool) => {
        const isChosen = tool.id === setting.tool_id;
        return (
          <PressArea
            key={tool.id}
            role="radio"
            aria-checked={isChosen}
            aria-label={tool.name}
            onPress={() => onChoose(tool)}
            style={[styles.tool, isChosen && styles.chosen]}
          >
            <View style={styles.words}>
              <Text numberOfLines={1} style={Theme.commonStyles.list_title_darker}>
                {tool.name}
              </Text>
              <Text style={Theme.commonStyles.font_tip_sm}>{getTips(tool)}</Text>
            </View>
            <View style={[styles.mark, isChosen && styles.marked]}>
              {isChosen && <ZIcon type={GLYPHS.tick} size={12} color={Theme.color_background} />}
            </View>
          </PressArea>
        );
      })}
    </ScrollView>
    <View style={styles.remember}>
      <CheckBox checked={isRemember} label="记住本次选择，下次不再提醒" onChange={onRemember} />
    </View>
    <FootButton text="确定" disabled={setting?.tool_id === undefined} onPress={onSubmit} isInFrame />
  </View>
);

const styles = Theme.createStyle({
  page: { flex: 1 },
  head: { height: 48, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 0, height: 48, justifyContent: 'center', paddingHorizontal: 16 },
  tools: { flex: 1, paddingHorizontal: 16 },
  tool: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    marginBottom: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Theme.color_gray,
    borderRadius: 8,
  },
  chosen: { borderColor: Theme.color_theme },
  words: { flex: 1, marginRight: 8 },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Theme.companions.disabled,
    borderRadius: 10,
  },
  marked: { borderColor: Theme.color_theme, backgroundColor: Theme.color_theme },
  remember: { height: 44, justifyContent: 'center', paddingHorizontal: 10 },
});
