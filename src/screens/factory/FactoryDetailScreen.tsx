import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { menuHeader } from '@/components/header/menuHeader';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Toast } from '@/components/overlay/Toast';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Resource } from '@/parts/loading/Resource';
import { shareFactory } from '@/parts/share/shareFactory';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { ensureLogin } from '@/utils/user/ensureLogin';
import { withLogin } from '@/utils/user/openWithLogin';
import { isSignedIn } from '@/utils/user/isSignedIn';
import { FactoryDetailHeader } from './detail/FactoryDetailHeader';
import { FactoryPages } from './detail/FactoryPages';
import { fetchFactory, type LoadedFactory } from './detail/fetchFactory';
import { showFactoryContacts } from './detail/showFactoryContacts';
import { WaitingFactory } from './detail/WaitingFactory';

interface State {
  /** The contacts have been loaded. */
  isShowFull: boolean;
}

const share = withLogin(shareFactory);

/** A factory: who it is, what it makes, and how to reach it. */
export default class FactoryDetailScreen extends SafeStateScreen<ScreenProps<'ROUTES_FACTORY_DETAIL'>, State> {
  override state: State = { isShowFull: false };

  /** `null` if it doesn't exist. Reloads include the contacts once they have been opened, unless people have signed out. */
  private factory: Resource<LoadedFactory | null> = new Resource(
    async () => {
      const { id } = this.navigationParams;
      if (this.state.isShowFull && !isSignedIn()) this.setStateSafely({ isShowFull: false });
      return (id && (await fetchFactory(id, this.state.isShowFull && isSignedIn(), this.factory.view.value))) || null;
    },
    { reloadAfter: 'an hour' },
  );

  override componentDidMount(): void {
    this.connect(this.factory);
  }

  private getFullInfo = async (): Promise<LoadedFactory | undefined> => {
    const { isShowFull } = this.state;
    const detail = this.factory.view.value;
    if (!detail || !(await ensureLogin())) return undefined;
    if (isShowFull) return detail;
    Toast.loading('加载中', 0);
    try {
      const full = await fetchFactory(detail.id, true, detail);
      Toast.hide();
      if (full) {
        this.factory.setValue(full);
        this.setStateSafely({ isShowFull: true });
      }
      return full;
    } catch (error) {
      friendlyTipsForError(error, '获取工厂详情失败', true);
      return undefined;
    }
  };

  /** For those who are still here. */
  private getContacts = async (): Promise<LoadedFactory | undefined> => {
    const full = await this.getFullInfo();
    return this.page.isInSight() ? full : undefined;
  };

  private contact = async (): Promise<void> => {
    const full = await this.getContacts();
    if (full) await showFactoryContacts(full);
  };

  override render() {
    const { isShowFull } = this.state;
    const { value: detail, isLoading, failure } = this.factory.view;
    if (!detail) {
      return (
        <Screen headerTitle="工厂详情" headerProps={menuHeader}>
          {isLoading && <WaitingFactory />}
          {!isLoading && failure && (
            <Placeholder errorCode={failure.code} message={failure.msg} buttonOnPress={this.factory.reload} />
          )}
          {!isLoading && !failure && <Placeholder type="noData" title="工厂不存在 " />}
        </Screen>
      );
    }
    return (
      <Screen>
        <FactoryDetailHeader factory={detail}>
          <PressArea aria-label="分享" onPress={() => share(detail.id, this.getContacts)} style={styles.share}>
            <ZIcon type={GLYPHS.share} size={20} color={Theme.color_base_} />
          </PressArea>
          <ExtraButton type="more" iconColor={Theme.color_base_} />
        </FactoryDetailHeader>
        <FactoryPages detail={detail} isShowFull={isShowFull} getFullInfo={this.getFullInfo} onContact={this.contact} />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({ share: { padding: 8 } });
