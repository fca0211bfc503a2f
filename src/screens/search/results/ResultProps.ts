import type { ParamsOf } from '@/framework/navigation/ScreenParams';

export interface ResultProps {
  /** The screen's parameters, which a new search changes. */
  params: Partial<NonNullable<ParamsOf<'ROUTES_SEARCH_RESULT'>>>;
}
