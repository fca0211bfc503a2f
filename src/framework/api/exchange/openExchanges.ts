let open = 0;
let tellQuiet: (() => void)[] = [];

/** Counts an exchange with the servers until it has ended. */
export const countOpen = async <Answer>(exchange: Promise<Answer>): Promise<Answer> => {
  open += 1;
  try {
    return await exchange;
  } finally {
    open -= 1;
    if (open === 0) {
      for (const tell of tellQuiet) tell();
      tellQuiet = [];
    }
  }
};

export const isAwaitingAnswer = (): boolean => open > 0;

/** Fulfils when no answer is on its way to the phone. */
export const allAnswered = (): Promise<void> =>
  open === 0 ? Promise.resolve() : new Promise((resolve) => void tellQuiet.push(resolve));
