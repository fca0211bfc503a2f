// Metro gives a number on phones and an address with its size in the browser; both are image sources.
declare module '*.png' {
  import type { ImageSourcePropType } from 'react-native';

  const source: ImageSourcePropType;
  export default source;
}

declare module '*.ttf' {
  const font: number | string;
  export default font;
}
