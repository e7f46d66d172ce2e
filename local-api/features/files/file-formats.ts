/** What a file is, by what it holds: names and types that come with a file prove nothing. */
interface Format {
  /** The first is the usual one. */
  readonly extensions: readonly string[];
  readonly type: string;
  readonly begins: RegExp;
}

const format = (extensions: string, type: string, begins: RegExp): Format => ({ extensions: extensions.split(' '), type, begins });

const OFFICE = 'application/vnd.openxmlformats-officedocument';
const ZIP = /^504b0304/;
const OLE = /^d0cf11e0a1b11ae1/;
/** Of bytes that texts have, or in the wide form that spreadsheet programs write. */
const TEXT = /^(fffe|feff)|^(?!(..)*0[0-8b])(..)+$/;

export const DRAWING = 'image/svg+xml';

const PICTURES = [
  format('jpg jpeg', 'image/jpeg', /^ffd8ff/),
  format('png', 'image/png', /^89504e470d0a1a0a/),
  format('gif', 'image/gif', /^47494638(37|39)61/),
  format('webp', 'image/webp', /^52494646.{8}57454250/),
];

const OTHERS = [
  format('ico', 'image/x-icon', /^00000100/),
  format('svg', DRAWING, /^(?!(..)*0[0-8b])(..)*3c737667/),
  format('pdf', 'application/pdf', /^255044462d/),
  format('mp4 m4v', 'video/mp4', /^.{8}66747970/),
  format('mov', 'video/quicktime', /^.{8}(66747970|6d6f6f76|6d646174|77696465|66726565)/),
  format('webm', 'video/webm', /^1a45dfa3/),
  format('docx', `${OFFICE}.wordprocessingml.document`, ZIP),
  format('xlsx', `${OFFICE}.spreadsheetml.sheet`, ZIP),
  format('pptx', `${OFFICE}.presentationml.presentation`, ZIP),
  format('odt', 'application/vnd.oasis.opendocument.text', ZIP),
  format('ods', 'application/vnd.oasis.opendocument.spreadsheet', ZIP),
  format('doc', 'application/msword', OLE),
  format('xls', 'application/vnd.ms-excel', OLE),
  format('ppt', 'application/vnd.ms-powerpoint', OLE),
  format('rtf', 'application/rtf', /^7b5c727466/),
  format('csv', 'text/csv', TEXT),
  format('txt', 'text/plain', TEXT),
];

/** Browsers take no file for anything else than it is, and run nothing that a drawing holds. */
export const safeHeaders = (type: string): Record<string, string> => ({
  'x-content-type-options': 'nosniff',
  ...(type === DRAWING && { 'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox" }),
});

export const isPicture = (type: string): boolean => PICTURES.some((picture) => picture.type === type);

/** Pictures often have the name of another kind, and are known all the same. All others must be what their name says. */
export function formatOf(name: string, content: Buffer): { ext: string; type: string } | undefined {
  const start = content.toString('hex', 0, 512);
  const named = /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? '';
  const found =
    PICTURES.find(({ begins }) => begins.test(start)) ??
    OTHERS.find(({ extensions, begins }) => extensions.includes(named) && begins.test(start));
  return found && { type: found.type, ext: found.extensions.includes(named) ? named : found.extensions[0]! };
}
