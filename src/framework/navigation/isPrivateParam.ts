/**
 * Whether a parameter of a screen belongs in no log and no address: what lets somebody in, and pictures, which may be
 * of an identity card.
 */
export const isPrivateParam = (name: string, value: unknown): boolean =>
  /token|passw|pass_?key|v_?code|verif/i.test(name) || (typeof value === 'string' && /^data(:|%3A)/i.test(value));
