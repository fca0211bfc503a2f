import { useEffect, useState, type ComponentType, type ReactElement, type ReactNode } from 'react';
import { useMeasures } from '../theme/Measures';

/** Any component, whatever its props. */
export type LazyModule<Props = never> = {
  default: ComponentType<Props> | ((props: Props) => ReactNode) | (new (props: Props) => object);
};

export type LazyView<Props> = ComponentType<Props> & { preload: () => Promise<void> };

interface LazyOptions {
  waiting: ReactElement;
  /** Shown when the code couldn't be loaded. */
  failed: (retry: () => void) => ReactElement;
  /** Awaited at each mount, in addition to the code. */
  whenReady?: () => Promise<unknown>;
}

type Status = 'waiting' | 'ready' | 'failed';

/**
 * A view whose code is loaded when it is first shown or preloaded. After a failure, the next attempt loads it again.
 * Once loaded, the view renders synchronously, which `React.lazy` doesn't do.
 */
export const lazyView = <Props extends object>(
  load: () => Promise<LazyModule<Props>>,
  { waiting, failed, whenReady }: LazyOptions,
): LazyView<Props> => {
  let View: ComponentType<Props> | undefined;
  let loading: Promise<void> | undefined;

  const preload = (): Promise<void> => {
    loading ??= load()
      .then((module) => {
        View = module.default as ComponentType<Props>;
      })
      .finally(() => {
        loading = undefined;
      });
    return loading;
  };

  const Lazy = (props: Props) => {
    useMeasures();
    const [status, setStatus] = useState<Status>(View && !whenReady ? 'ready' : 'waiting');
    const isWaiting = status === 'waiting';
    useEffect(() => {
      if (!isWaiting) return undefined;
      let isGone = false;
      const finish = (next: Status, error?: unknown): void => {
        if (error) console.log('页面代码读取失败', error);
        if (!isGone) setStatus(next);
      };
      Promise.all([View ?? preload(), whenReady?.()]).then(
        () => finish('ready'),
        (error: unknown) => finish('failed', error),
      );
      return () => {
        isGone = true;
      };
    }, [isWaiting]);

    if (status === 'ready' && View) return <View {...props} />;
    return isWaiting ? waiting : failed(() => setStatus('waiting'));
  };
  return Object.assign(Lazy, { preload });
};
