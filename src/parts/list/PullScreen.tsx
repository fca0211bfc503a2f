import type { ReactNode } from 'react';
import type { Away } from '../../components/base/hearChanges';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { menuHeader } from '../../components/header/menuHeader';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import type { RequestError } from '../../framework/api/RequestError';
import { isRefusal } from '../../framework/api/isRefusal';
import type { RouteName } from '../../framework/navigation/routeNames';
import { Resource } from '../loading/Resource';
import { PullPage } from './PullPage';

export interface PullState<Subject> {
  subject?: Subject;
  failure?: RequestError;
  isRefreshing: boolean;
}

/** A screen about one thing, which is loaded and can be pulled to load it again. */
export abstract class PullScreen<Name extends RouteName, Subject> extends SafeStateScreen<
  ScreenProps<Name>,
  PullState<Subject>
> {
  protected abstract readonly title: string;
  protected abstract readonly failureWords: string;
  protected abstract fetch(showPart: (part: Subject) => void): Promise<Subject>;
  /** What the screen before this one knew. */
  protected known(): Subject | undefined {
    return undefined;
  }
  protected abstract renderBody(subject: Subject): ReactNode;
  protected renderFooter?(subject: Subject): ReactNode;
  /** Stands where the thing will be. */
  protected readonly waiting: ReactNode = <LoadingScreen />;

  /** How long people may be away before it is loaded again for them. */
  protected readonly maxAway: Away = '5 minutes';
  private resource = new Resource<Subject>((showPart) => this.fetch(showPart), { value: this.known() });

  override state: PullState<Subject> = { subject: this.resource.view.value, isRefreshing: false };

  override componentDidMount(): void {
    this.untilGone(
      this.resource.hold(({ value: subject, failure, isLoading, isRefreshing }) =>
        this.setStateSafely({ subject, failure: isLoading ? undefined : failure, isRefreshing }),
      ),
    );
    this.reloadAfter(this.maxAway, this.resource.reload);
  }

  protected load = async (): Promise<void> => {
    const failure = await this.resource.reload();
    if (failure) throw failure;
  };

  private refresh = (): Promise<void> => this.resource.refresh(this.failureWords);

  private renderContent(): ReactNode {
    const { subject, failure, isRefreshing } = this.state;
    if (subject) {
      return (
        <>
          <PullPage isRefreshing={isRefreshing} onRefresh={this.refresh}>
            {this.renderBody(subject)}
          </PullPage>
          {this.renderFooter?.(subject)}
        </>
      );
    }
    if (!failure) return this.waiting;
    return (
      <Placeholder
        errorCode={failure.code}
        // What isn't there for this user stays away, however often it is asked for.
        {...(isRefusal(failure)
          ? { title: failure.msg, message: '请确认当前登录的账号' }
          : { title: this.failureWords })}
        buttonOnPress={this.resource.reload}
      />
    );
  }

  override render() {
    return (
      <Screen headerTitle={this.title} headerProps={menuHeader}>
        {this.renderContent()}
      </Screen>
    );
  }
}
