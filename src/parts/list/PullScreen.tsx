import type { ReactNode } from 'react';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { menuHeader } from '../../components/header/menuHeader';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import type { RequestError } from '../../framework/api/RequestError';
import { isRefusal } from '../../framework/api/isRefusal';
import { toRequestError } from '../../framework/api/toRequestError';
import type { RouteName } from '../../framework/navigation/routeNames';
import { toastFailure } from '../../utils/common/toastFailure';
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
  protected abstract fetch(): Promise<Subject>;
  protected abstract renderBody(subject: Subject): ReactNode;
  protected renderFooter?(subject: Subject): ReactNode;
  /** Stands where the thing will be. */
  protected readonly waiting: ReactNode = <LoadingScreen />;

  override state: PullState<Subject> = { isRefreshing: false };

  private run = 0;
  /** The run whose answer is shown: an older one's doesn't take its place. */
  private shown = 0;

  override componentDidMount(): void {
    if (!this.state.subject) void this.init();
  }

  protected load = async (): Promise<void> => {
    const run = (this.run += 1);
    const subject = await this.fetch();
    if (run < this.shown) return;
    this.shown = run;
    this.setStateSafely({ subject, failure: undefined });
  };

  private init = (): Promise<void> => {
    this.setStateSafely({ failure: undefined });
    return this.load().catch((error: unknown) => this.setStateSafely({ failure: toRequestError(error) }));
  };

  private refresh = async (): Promise<void> => {
    this.setStateSafely({ isRefreshing: true });
    await this.load().catch((error: unknown) => toastFailure(error, this.failureWords));
    this.setStateSafely({ isRefreshing: false });
  };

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
        buttonOnPress={() => void this.init()}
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
