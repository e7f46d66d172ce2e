/** How legacy screens write dates. Those in list filters are always `MM_DD_YYYY`. */
export enum DateDisplayFormat {
  MM_YY = 'MM/YY',
  MM_DD_YYYY = 'MM/DD/YYYY',
  'YYYY-MM-DD' = 'YYYY-MM-DD',
  MMM_DD_YYYY = 'MMM DD, YYYY',
  DD_MMMM_YYYY = 'DD MMMM, YYYY',
}
