/** Groups the digits for reading: "138 0013 5672". Longer and shorter numbers stay as they are. */
export const formatMobile = (mobile: string | null | undefined): string =>
  (mobile ?? '').replace(/^(\d{3})(\d{4})(\d{4})$/, '$1 $2 $3');
