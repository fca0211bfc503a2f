/** What has come of several requests, each in its place; the others are undefined. Fails only if none has an answer. */
export const partsOf = async <Parts extends readonly unknown[]>(loads: {
  [Place in keyof Parts]: Promise<Parts[Place]>;
}): Promise<Partial<Parts>> => {
  const answers = await Promise.allSettled(loads);
  const failures = answers.filter((answer) => answer.status === 'rejected');
  for (const { reason } of failures) console.log('部分内容未读取', reason);
  if (failures[0] && failures.length === answers.length) throw failures[0].reason;
  return answers.map((answer) => (answer.status === 'fulfilled' ? answer.value : undefined)) as never;
};
