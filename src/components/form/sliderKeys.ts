/** Phones move a slider by touch, and by the screen reader's own actions. */
export const sliderKeys = (_onStep: (step: 1 | -1) => void): object => ({});
