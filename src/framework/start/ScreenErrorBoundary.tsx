import { Component, type ReactNode } from 'react';
import { Placeholder } from '../../components/page/Placeholder';
import * as Theme from '../../components/theme/Theme';
import { ApiClient } from '../api/ApiClient';
import { isPrivateParam } from '../navigation/isPrivateParam';
import { Navigator } from '../navigation/Navigator';

interface Failure {
  message?: string;
  msg?: string;
  line?: number;
  column?: number;
}

/** The position of an error, from the runtime's own fields or the first line of its stack. */
const positionOf = (failure: Failure & { stack?: string }): [unknown, unknown] => {
  const [, line, column] = /:(\d+):(\d+)/.exec(failure.stack ?? '') ?? [];
  return [failure.line ?? line ?? 0, failure.column ?? column ?? 0];
};

/** Addresses of partners' pages have the user's access in them. */
const withoutQueries = (value: unknown): unknown =>
  typeof value === 'string' ? value.replace(/(https?:[^\s?]*)\?\S*/gi, '$1') : value;

const logLine = (failure: Failure): string => {
  const [line, column] = positionOf(failure);
  const routes = JSON.stringify(Navigator.getNavigationState().routes, (name, value: unknown) =>
    isPrivateParam(name, value) ? undefined : withoutQueries(value),
  );
  return `[rn.app] ${failure.message || failure.msg} l:${line} c:${column} ${routes}`;
};

/** Failures are ignored: the placeholder doesn't depend on the report. */
const report = async (failure: Failure): Promise<void> => {
  try {
    await ApiClient.log.push({ message: logLine(failure) });
  } catch (error) {
    console.log('渲染错误上报失败', error);
  }
};

/** Chinese messages come from the platform and are shown; those of the runtime are only logged. */
const userMessageOf = ({ msg, message }: Failure): string | undefined =>
  [msg, message].find((words) => words && /\p{Script=Han}/u.test(words));

/** Shows a placeholder instead of a screen that fails to render, and reports the failure. */
export class ScreenErrorBoundary extends Component<{ children: ReactNode }, { error?: Failure }> {
  override state: { error?: Failure } = {};

  static getDerivedStateFromError(error: unknown): { error: Failure } {
    return { error: (error ?? {}) as Failure };
  }

  override componentDidCatch(error: unknown): void {
    // Delayed, because the first screen's position in the stack is only known once it has rendered.
    setTimeout(() => void report((error ?? {}) as Failure));
  }

  /** Goes back; a tab is rendered again instead. */
  private recover = (): void => {
    if ((Navigator.getNavigationState().routes?.length ?? 0) > 1) Navigator.back();
    else this.setState({ error: undefined });
  };

  override render(): ReactNode {
    const { error } = this.state;
    if (!error) return this.props.children;
    return (
      <Placeholder
        type="server"
        title="渲染错误"
        message={userMessageOf(error)}
        style={styles.page}
        buttonText="返回重试"
        buttonOnPress={this.recover}
      />
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
});
