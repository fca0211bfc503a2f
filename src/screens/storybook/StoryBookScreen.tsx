import { ScrollView, Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import type { Story } from '@/components/stories/Story';
import * as Theme from '@/components/theme/Theme';
import { groups } from './groups';
import { showStoryBookEntry } from './StoryBookEntry';

interface State {
  group: number;
  stories?: Story[];
}

/** The component catalogue: every piece of the kit with its states, one page per group. */
export default class StoryBookScreen extends SafeStateScreen<ScreenProps<'ROUTES_STORYBOOK'>, State> {
  // In the browser "/storybook?group=3" opens a page of it.
  override state: State = { group: Number(this.navigationParams.group ?? 0) };

  override componentDidMount(): void {
    this.open(this.state.group);
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    showStoryBookEntry();
  }

  private open = (group: number): void => {
    this.setStateSafely({ group, stories: undefined });
    void groups[group]?.load().then(({ stories }) => {
      if (this.state.group === group) this.setStateSafely({ stories });
    });
  };

  private renderGroups() {
    return (
      <View>
        <ScrollView
          role="tablist"
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.groups}
        >
          {groups.map(({ name }, index) => {
            const isOpen = index === this.state.group;
            return (
              <PressArea
                key={name}
                role="tab"
                aria-selected={isOpen}
                hitSlop={{ top: 6, bottom: 6 }}
                style={[styles.group, isOpen && styles.openGroup]}
                onPress={() => this.open(index)}
              >
                <Text style={[styles.groupName, isOpen && styles.openGroupName]}>{name}</Text>
              </PressArea>
            );
          })}
        </ScrollView>
      </View>
    );
  }

  override render() {
    const { stories, group } = this.state;
    return (
      <Screen headerTitle="组件目录">
        {this.renderGroups()}
        <ScrollView key={group} style={styles.page}>
          {!stories && (
            <View style={styles.waiting}>
              <WaitingRows height={220} gap={8} lines={[16, 92, 60]} />
            </View>
          )}
          {stories?.map(({ title, render }) => (
            <View key={title} style={styles.story}>
              <Text style={styles.title}>{title}</Text>
              {render()}
            </View>
          ))}
        </ScrollView>
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  groups: { gap: 8, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: Theme.color_background },
  group: { height: 32, paddingHorizontal: 14, borderRadius: 16, justifyContent: 'center', backgroundColor: '#F1F2F3' },
  openGroup: { backgroundColor: '#FEEEEF' },
  groupName: Theme.commonStyles.info_text,
  openGroupName: { color: Theme.color_theme, fontWeight: Theme.text_weight_medium },
  page: { flex: 1 },
  waiting: { marginTop: 8 },
  story: { marginTop: 8, padding: 16, backgroundColor: Theme.color_background },
  title: { ...Theme.commonStyles.font_tip_sm, marginBottom: 12 },
});
