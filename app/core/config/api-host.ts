/** The API host of a page: its own origin, with a leading "app." of the host replaced by "api.". */
export function apiHost(origin = location.origin): string {
  return origin.replace('//app.', '//api.');
}
