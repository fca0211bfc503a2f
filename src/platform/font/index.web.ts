import type { LoadFont } from './types';

export const loadFont = (async (name, file) => {
  document.fonts.add(await new FontFace(name, `url(${file})`).load());
}) satisfies LoadFont;
