/** On phones people move a slider by touch, or with the screen reader's own actions. */
export const sliderKeys = (_onStep: (step: 1 | -1) => void): object => ({});
