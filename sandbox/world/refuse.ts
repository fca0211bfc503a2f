/** The platform says no to a call, in words for people; `data` goes along where the platform sends it. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

const REFUSED = 90000;

/** Ends the call. Whatever forbids something says so itself, however deep in the world it stands. */
export function refuse(reason: string, code = REFUSED, data?: unknown): never {
  throw new Refusal(reason, code, data);
}

/** For those who go on where something is refused. */
export const attempt = <Result>(act: () => Result): Result | Refusal => {
  try {
    return act();
  } catch (error) {
    if (error instanceof Refusal) return error;
    throw error;
  }
};
