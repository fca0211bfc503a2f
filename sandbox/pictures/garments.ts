import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(process.cwd(), 'sandbox/pictures/garments');

/** The drawn garments by name: "tee-basic", "coat-wool" … */
export const garmentNames: readonly string[] = readdirSync(folder)
  .filter((file) => file.endsWith('.svg'))
  .map((file) => file.replace('.svg', ''))
  .toSorted();

const sources = new Map<string, string>();

const sourceOf = (name: string): string => {
  const source = sources.get(name) ?? readFileSync(join(folder, `${name}.svg`), 'utf8');
  sources.set(name, source);
  return source;
};

/**
 * A garment as the content of another drawing, 400 × 400, in the cloth and detail colours given. `tag` keeps the ids
 * of two garments in one drawing apart.
 */
export const garment = (name: string, cloth: string | undefined, detail: string | undefined, tag: string): string => {
  const source = sourceOf(name);
  const [, ownCloth = '#fff', ownDetail = '#000'] = /--c1:(#\w+);--c2:(#\w+)/.exec(source) ?? [];
  return source
    .replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
    .replaceAll('var(--c1)', cloth ?? ownCloth)
    .replaceAll('var(--c2)', detail ?? ownDetail)
    .replaceAll(/id="|url\(#|href="#/g, (start) => `${start}${tag}`);
};
