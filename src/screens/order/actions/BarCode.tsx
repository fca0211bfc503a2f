import Svg, { Rect } from 'react-native-svg';
import * as Theme from '@/components/theme/Theme';
import { toBars, code128 } from './code128';

const HEIGHT = 85;
const MODULE_WIDTH = 1.8;
/** The dialog less a white margin at both ends, which scanners need. */
const MAX_WIDTH = 280 - 2 * 16;

export const BarCode = ({ text }: { text: string }) => {
  const bars = toBars(code128(text) ?? []);
  const last = bars.at(-1);
  if (!last) return null;
  const modules = last.x + last.width;
  return (
    <Svg
      accessible
      role="img"
      aria-label={`条形码 ${text}`}
      width={Math.min(modules * MODULE_WIDTH, MAX_WIDTH)}
      height={HEIGHT}
      viewBox={`0 0 ${modules} 1`}
      preserveAspectRatio="none"
    >
      {bars.map(({ x, width }) => (
        <Rect key={x} x={x} y={0} width={width} height={1} fill={Theme.color_theme_darker} />
      ))}
    </Svg>
  );
};
