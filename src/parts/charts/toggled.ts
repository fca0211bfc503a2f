/** A copy of the set with the member added, or removed if it was there. */
export const toggled = <Member>(set: ReadonlySet<Member>, member: Member): ReadonlySet<Member> => {
  const changed = new Set(set);
  if (!changed.delete(member)) changed.add(member);
  return changed;
};
