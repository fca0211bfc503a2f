import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { LoadingScreen } from '../../components/page/LoadingScreen';

/** Any component, whatever properties it takes. */
type Module = { default: ((props: never) => ReactNode) | (new (props: never) => object) };

export type LazyScreen = ComponentType & { preload: () => Promise<void> };

/**
 * A screen whose code runs when it is first opened or preloaded. Code that couldn't be fetched is fetched again the
 * next time; once it is there the screen draws in the same frame, which `React.lazy` doesn't do.
 */
export const lazyScreen = (load: () => Promise<Module>): LazyScreen => {
  let Screen: ComponentType | undefined;
  let loading: Promise<void> | undefined;

  const preload = (): Promise<void> => {
    loading ??= load()
      .then((module) => {
        Screen = module.default as ComponentType;
      })
      .finally(() => {
        loading = undefined;
      });
    return loading;
  };

  const Lazy = (props: object) => {
    const [failure, setFailure] = useState<{ error?: unknown }>({});
    useEffect(() => {
      if (!Screen)
        preload().then(
          () => setFailure({}),
          (error: unknown) => setFailure({ error }),
        );
    }, []);
    if (failure.error) throw failure.error;
    return Screen ? <Screen {...props} /> : <LoadingScreen type="screen" />;
  };
  return Object.assign(Lazy, { preload });
};
