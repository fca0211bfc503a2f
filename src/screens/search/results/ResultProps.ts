import type { ParamsOf } from '../../../framework/navigation/ScreenParams';

export interface ResultProps {
  /** Of the screen: a new search changes them. */
  params: Partial<NonNullable<ParamsOf<'ROUTES_SEARCH_RESULT'>>>;
}
