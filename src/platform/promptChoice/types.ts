/**
 * Shows a dialog in which the developer answers in place of another app: the index of the answer, undefined for "取消".
 */
export type PromptChoice = (question: string, answers: readonly string[]) => Promise<number | undefined>;
