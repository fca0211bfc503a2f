/** Lets the person at the phone answer in place of another app: the number of the answer, nothing for "取消". */
export type PromptChoice = (question: string, answers: readonly string[]) => Promise<number | undefined>;
