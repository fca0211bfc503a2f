/** The sorts that the server knows. */
export const ESort = {
  default: 'default',
  new_desc: 'new_desc',
  price_asc: 'price_asc',
  price_desc: 'price_desc',
  video: 'video',
  view_count_desc: 'view_count_desc',
} as const;
