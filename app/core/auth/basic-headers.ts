/** What every request to the API host says of the client and its user. */
export const basicHeaders = (version: string, token: string | null): Record<string, string> => ({
  Accept: 'application/json, text/plain, */*',
  'X-Client-Version': version,
  'X-Requested-With': 'XMLHttpRequest',
  ...(token && { Authorization: `Bearer ${token}` }),
});
