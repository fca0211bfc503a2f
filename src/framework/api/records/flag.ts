/** How the platform writes yes and no in most `is_…` fields. */
export type Flag = 0 | 1;
