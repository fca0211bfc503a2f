/** Keeps the display on until the returned function is called: a phone that sleeps cuts off what the app sends. */
export type KeepAwake = () => () => void;
