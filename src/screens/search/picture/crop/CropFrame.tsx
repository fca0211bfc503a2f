import { Component } from 'react';
import { Image, PanResponder, View, type PanResponderInstance, type ViewStyle } from 'react-native';
import { dragKeys } from '@/components/form/dragKeys';
import * as Theme from '@/components/theme/Theme';
import corner from '@/components/vosk-img/crop_corner.png';
import type { PixelSize } from '@/platform/pictureEditor';
import type { Box } from '@/utils/image/cropGeometry';
import { drag, handles, type Handle } from './frame';

interface Props {
  frame: Box;
  /** The displayed size of the picture. */
  size: PixelSize;
  onChange: (frame: Box) => void;
}

const CORNER = 25;
const LINE = 3;
/** As large as a thumb. */
const TOUCH_SIZE = 44;

const labels: Record<Handle, string> = {
  center: '移动选框',
  left_top: '选框左上角',
  right_top: '选框右上角',
  left_bottom: '选框左下角',
  right_bottom: '选框右下角',
};

/** The drawing is that of the upper left corner. */
const turns: Record<Handle, string> = {
  center: '0deg',
  left_top: '0deg',
  right_top: '90deg',
  right_bottom: '180deg',
  left_bottom: '270deg',
};

/** Aligns the drawing with the frame's corner, which lies in the middle of the touch area. */
const cornerInset = (handle: Handle): Record<string, number> => {
  const [side = '', end = ''] = handle.split('_');
  return { [side]: TOUCH_SIZE / 2 - LINE, [end]: TOUCH_SIZE / 2 - LINE };
};

/** A crop frame: dragging its middle moves it, dragging a corner resizes it. */
export class CropFrame extends Component<Props> {
  private start = this.props.frame;

  private responders = Object.fromEntries(
    handles.map((handle): [Handle, PanResponderInstance] => [
      handle,
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: () => true,
        // No surrounding view may take over the gesture.
        onPanResponderTerminationRequest: () => false,
        onPanResponderGrant: () => {
          this.start = this.props.frame;
        },
        onPanResponderMove: (_event, { dx, dy }) =>
          this.props.onChange(drag(this.start, handle, dx, dy, this.props.size)),
      }),
    ]),
  ) as Record<Handle, PanResponderInstance>;

  private handleStyle(handle: Handle): ViewStyle {
    const [x1, y1, x2, y2] = this.props.frame;
    if (handle === 'center') return { left: x1, top: y1, width: x2 - x1, height: y2 - y1 };
    const [side, end] = handle.split('_');
    return {
      left: (side === 'left' ? x1 : x2) - TOUCH_SIZE / 2,
      top: (end === 'top' ? y1 : y2) - TOUCH_SIZE / 2,
      width: TOUCH_SIZE,
      height: TOUCH_SIZE,
    };
  }

  override render() {
    const { width, height } = this.props.size;
    const [x1, y1, x2, y2] = this.props.frame;
    return (
      <View style={[styles.layer, { width, height }]}>
        <View style={[styles.dim, { left: 0, right: 0, top: 0, height: y1 }]} />
        <View style={[styles.dim, { left: 0, right: 0, top: y2, bottom: 0 }]} />
        <View style={[styles.dim, { left: 0, width: x1, top: y1, height: y2 - y1 }]} />
        <View style={[styles.dim, { left: x2, right: 0, top: y1, height: y2 - y1 }]} />
        {handles.map((handle) => (
          <View
            key={handle}
            {...this.responders[handle].panHandlers}
            {...dragKeys((dx, dy) => this.props.onChange(drag(this.props.frame, handle, dx, dy, this.props.size)))}
            role="application"
            aria-label={labels[handle]}
            style={[styles.handle, this.handleStyle(handle)]}
          >
            {handle !== 'center' && (
              <Image
                source={corner}
                style={[styles.mark, cornerInset(handle), { transform: [{ rotate: turns[handle] }] }]}
              />
            )}
          </View>
        ))}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  layer: { position: 'absolute' },
  dim: { position: 'absolute', backgroundColor: 'rgba(50, 50, 50, .6)' },
  // Keeps the browser from scrolling instead.
  handle: { position: 'absolute', cursor: 'grab' as 'pointer', ...({ touchAction: 'none' } as object) },
  mark: { position: 'absolute', width: CORNER, height: CORNER },
});
