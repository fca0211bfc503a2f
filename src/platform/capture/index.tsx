import { useImperativeHandle, useRef, type Ref } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { drawView } from './drawView';
import { PlainImageContext } from './PlainImageContext';
import type { CaptureHandle, CaptureOptions } from './types';

export type { CaptureHandle } from './types';

interface Props extends ViewProps {
  ref?: Ref<CaptureHandle>;
}

/** A view that can be captured as a picture. Its children have to render in a special way for that. */
export const CaptureView = ({ ref, ...props }: Props) => {
  const view = useRef<View>(null);
  useImperativeHandle(
    ref,
    () => ({
      capture: async (options: CaptureOptions) => {
        if (!view.current) throw new Error('The view has gone');
        return drawView(view.current, options);
      },
    }),
    [],
  );
  return (
    <PlainImageContext value={Platform.OS === 'android'}>
      <View ref={view} collapsable={false} {...props} />
    </PlainImageContext>
  );
};
