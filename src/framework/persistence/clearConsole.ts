const SILENCED = ['log', 'trace', 'info', 'warn', 'error', 'time', 'timeEnd', 'timeStamp'] as const;

export const clearConsole = (): void => {
  for (const operation of SILENCED) console[operation] = () => undefined;
};
