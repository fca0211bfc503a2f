declare const unit: unique symbol;

/**
 * Money by its unit, as the server counts it in one place or the other: handing one where the other is expected doesn't
 * compile. A bare number fits both, so that the result of a sum needs no ceremony: give it its type where it is named.
 */
export type Fen = number & { readonly [unit]?: 'fen' };
export type Yuan = number & { readonly [unit]?: 'yuan' };
