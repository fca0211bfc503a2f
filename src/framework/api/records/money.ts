declare const unit: unique symbol;

/**
 * Money with its unit: passing fen where yuan are expected doesn't compile. A plain number is accepted as either, so
 * that results of calculations need no cast: declare their type where they are named.
 */
export type Fen = number & { readonly [unit]?: 'fen' };
export type Yuan = number & { readonly [unit]?: 'yuan' };
