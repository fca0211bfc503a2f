import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { CheckBox } from '@/components/form/CheckBox';
import { FootButton } from '@/components/form/FootButton';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import { SheetFrame } from '@/components/sheet/SheetFrame';
import * as Theme from '@/components/theme/Theme';
import type { StallService } from '@/framework/api/records/dictionary';

export type ServiceIds = readonly (number | string)[];

interface Props {
  services: readonly StallService[];
  selectServices: ServiceIds;
  /** Without ids, nothing has changed. */
  onClose: (ids?: ServiceIds) => void;
}

const toggle = (ids: ServiceIds, id: string): ServiceIds => {
  const others = ids.filter((one) => String(one) !== id);
  return others.length < ids.length ? others : [...ids, id];
};

/** The services that a stall can offer. */
export const ServicesSelectSheet = ({ services, selectServices, onClose }: Props) => {
  const [ids, setIds] = useState(selectServices);
  return (
    <SheetFrame title="档口服务" onClose={onClose} style={styles.sheet}>
      <ScrollView style={styles.list}>
        {services.map(({ id, icon, title, desc }) => {
          const isChosen = ids.some((one) => String(one) === String(id));
          return (
            <PressArea
              key={id}
              role="checkbox"
              aria-checked={isChosen}
              aria-label={title}
              onPress={() => setIds(toggle(ids, String(id)))}
              style={styles.row}
            >
              <View pointerEvents="none">
                <CheckBox checked={isChosen} />
              </View>
              <View style={styles.words}>
                <View style={styles.titleLine}>
                  <ImageExtra source={icon} style={styles.icon} />
                  <Text style={Theme.commonStyles.list_title_darker}>{title}</Text>
                </View>
                <Text style={Theme.commonStyles.font_brief}>{desc}</Text>
              </View>
            </PressArea>
          );
        })}
      </ScrollView>
      <FootButton text="确定" onPress={() => onClose(ids)} isInFrame />
    </SheetFrame>
  );
};

const styles = Theme.createStyle({
  sheet: { height: 495 + Theme.IPHONE_X_LANDSCOPE },
  list: { flex: 1 },
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    paddingVertical: 12,
  },
  words: { flex: 1, marginLeft: 12 },
  titleLine: { flexDirection: 'row', alignItems: 'center', marginBottom: 2 },
  icon: { width: 18, height: 18, marginRight: 6 },
});
