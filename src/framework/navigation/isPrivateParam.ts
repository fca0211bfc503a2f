/**
 * Whether a parameter of a screen belongs in no log and no address: what lets somebody in, who they are by their papers,
 * and pictures, which may be of an identity card.
 */
export const isPrivateParam = (name: string, value: unknown): boolean =>
  /token|passw|pass_?key|v_?code|verif|id_?card|real_?name|^files?$/i.test(name) ||
  (typeof value === 'string' && /^data(:|%3A)/i.test(value));
