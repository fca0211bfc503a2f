import { createElement, type ComponentClass } from 'react';
import { withStaticsOf, type View } from '../../framework/store/connect';
import type { NavigationScreenProps } from './SafeStateScreen';

/**
 * Class decorator for a screen about one thing, which these parameters name. A screen that lies further down already is
 * returned to when it is opened for something else: it then begins anew instead of showing what it was about before.
 */
export const beginsAnewWith =
  (...names: string[]) =>
  <V extends View>(view: V): V => {
    const OneOfThem = (props: NavigationScreenProps) => {
      const key = names.map((name) => String(props.route?.params?.[name])).join(' ');
      return createElement(view as unknown as ComponentClass, { ...props, key });
    };
    OneOfThem.displayName = `beginsAnew(${view.name})`;
    return withStaticsOf(view, OneOfThem);
  };
