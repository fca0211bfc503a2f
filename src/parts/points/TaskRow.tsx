import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { Button } from '@/components/form/Button';
import * as Theme from '@/components/theme/Theme';
import type { DailyTask } from '@/framework/api/records/points';
import { isDone } from './todayTasks';

export interface TaskWords {
  icon: ImageSourcePropType;
  title: string;
  about: (points: number) => string;
  /** The button's text before the task is done, and afterwards. */
  open: string;
  done: string;
}

interface Props {
  words: TaskWords;
  /** Undefined until its state has loaded. */
  task?: DailyTask;
  isLast?: boolean;
  onPress: () => unknown;
}

/** A task that earns points every day. */
export const TaskRow = ({ words, task, isLast, onPress }: Props) => {
  const { icon, title, about, open, done } = words;
  const isOver = task !== undefined && isDone(task);
  return (
    <View style={[styles.row, !isLast && styles.line]}>
      <Image source={icon} style={styles.icon} />
      <View style={styles.words}>
        <Text style={styles.title}>{task ? `${title}(${task.count}/${task.max})` : title}</Text>
        {task ? <Text style={styles.about}>{about(task.everyPoints)}</Text> : <View style={styles.bar} />}
      </View>
      <Button
        isDisable={!task || isOver}
        label={`${title} ${isOver ? done : open}`}
        onPress={onPress}
        style={styles.button}
        childrenStyle={styles.name}
        disableStyle={styles.over}
        disableChildrenStyle={styles.overName}
      >
        {isOver ? done : open}
      </Button>
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 16, paddingVertical: 16 },
  line: { borderBottomWidth: 1, borderBottomColor: Theme.color_line },
  icon: { width: 40, height: 40 },
  words: { flex: 1, marginLeft: 10, marginRight: 4 },
  title: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: Theme.color_theme_darker },
  about: { marginTop: 2, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  bar: { width: 120, height: 12, marginVertical: 4, borderRadius: 3, backgroundColor: Theme.companions.skeleton_bar },
  button: { height: 28, paddingHorizontal: 10, borderRadius: 14, borderColor: Theme.color_theme },
  name: { fontSize: 13, lineHeight: 18, fontWeight: '700', color: Theme.color_theme },
  over: { borderColor: Theme.color_gray, backgroundColor: Theme.companions.chip_fill },
  overName: { color: Theme.alpha(Theme.color_base_, 0.5) },
});
