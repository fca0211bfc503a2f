import { linesOf } from './linesOf';

type Painter = OffscreenCanvasRenderingContext2D;
type Paint = (context: Painter) => Promise<void> | void;

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

const isSeen = (color: string): boolean => !/^rgba\(.*, 0\)$|^transparent$/.test(color);

const paintBox = (style: CSSStyleDeclaration, { left, top, width, height }: Box): Paint[] => {
  const radius = parseFloat(style.borderTopLeftRadius) || 0;
  const background = isSeen(style.backgroundColor) && [
    (context: Painter): void => {
      context.fillStyle = style.backgroundColor;
      context.beginPath();
      context.roundRect(left, top, width, height, Math.min(radius, width / 2));
      context.fill();
    },
  ];
  const line = (size: string, color: string, y: number) => (context: Painter) => {
    context.fillStyle = color;
    context.fillRect(left, y, width, parseFloat(size));
  };
  const { borderTopWidth, borderTopColor, borderBottomWidth, borderBottomColor } = style;
  return [
    ...(background || []),
    line(borderTopWidth, borderTopColor, top),
    line(borderBottomWidth, borderBottomColor, top + height - parseFloat(borderBottomWidth)),
  ];
};

/** The part of a picture that fills its place, as "cover" has it; other fits show all of it. */
const partOf = (picture: ImageBitmap, { width, height }: Box, fit: string): [number, number, number, number] => {
  if (fit !== 'cover') return [0, 0, picture.width, picture.height];
  const scale = Math.max(width / picture.width, height / picture.height);
  const [partWidth, partHeight] = [width / scale, height / scale];
  return [(picture.width - partWidth) / 2, (picture.height - partHeight) / 2, partWidth, partHeight];
};

const paintPicture =
  ({ src }: HTMLImageElement, fit: string, position: Box): Paint =>
  async (context) => {
    const answer = await fetch(src);
    const picture = await createImageBitmap(await answer.blob());
    context.drawImage(
      picture,
      ...partOf(picture, position, fit),
      position.left,
      position.top,
      position.width,
      position.height,
    );
    picture.close();
  };

const paintDrawing = (drawing: SVGElement, { left, top, width, height }: Box): Paint => {
  const text = new XMLSerializer().serializeToString(drawing);
  return async (context) => {
    const picture = new Image();
    picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(text)}`;
    await picture.decode();
    context.drawImage(picture, left, top, width, height);
  };
};

const paintText = (element: HTMLElement, style: CSSStyleDeclaration, origin: DOMRect): Paint => {
  const lines = linesOf(element, style);
  const { color, fontWeight, fontSize, fontFamily, letterSpacing } = style;
  return (context) => {
    context.font = `${fontWeight} ${fontSize} ${fontFamily}`;
    context.letterSpacing = letterSpacing === 'normal' ? '0px' : letterSpacing;
    context.fillStyle = color;
    for (const { text, left, top, height } of lines) {
      const { fontBoundingBoxAscent: ascent, fontBoundingBoxDescent: descent } = context.measureText(text);
      const baseline = top + (height - ascent - descent) / 2 + ascent;
      context.fillText(text, left - origin.left, baseline - origin.top);
    }
  };
};

/**
 * The steps that paint an element, each measured when its turn comes: the page may scroll meanwhile. They know what the
 * app's posters are made of: boxes, pictures, drawings and text.
 */
export const paintSteps = function* collect(element: Element, root = element): Generator<Paint> {
  const origin = root.getBoundingClientRect();
  const box = element.getBoundingClientRect();
  const style = getComputedStyle(element);
  const place = { left: box.left - origin.left, top: box.top - origin.top, width: box.width, height: box.height };
  if (element instanceof SVGElement) {
    yield paintDrawing(element, place);
  } else if (element instanceof HTMLImageElement) {
    if (element.naturalWidth > 0) yield paintPicture(element, style.objectFit, place);
  } else {
    yield* paintBox(style, place);
    const hasText = [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.textContent);
    if (hasText) yield paintText(element as HTMLElement, style, origin);
    for (const child of element.children) yield* collect(child, root);
  }
};
