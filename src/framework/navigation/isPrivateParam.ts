/**
 * Whether a screen's parameter must not appear in the browser's addresses: credentials, identity data, and pictures,
 * which may show an identity card.
 */
export const isPrivateParam = (name: string, value: unknown): boolean =>
  /token|passw|pass_?key|v_?code|verif|id_?card|real_?name|^files?$/i.test(name) ||
  (typeof value === 'string' && /^data(:|%3A)/i.test(value));
