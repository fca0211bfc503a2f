/** The set with a member more, or with one less that it had. */
export const toggled = <Member>(set: ReadonlySet<Member>, member: Member): ReadonlySet<Member> => {
  const changed = new Set(set);
  if (!changed.delete(member)) changed.add(member);
  return changed;
};
