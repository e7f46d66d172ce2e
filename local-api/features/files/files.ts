import type { Call } from '../../core/call';
import { keepContent, readContent } from '../../core/data';
import { invalid, notFound, unanswered } from '../../core/errors';
import { configuration, routes, table } from '../../core/feature';
import { file } from '../../core/fields';
import type { Row } from '../../core/store';

interface StoredFile extends Row {
  /** Names the content. Whoever knows it sees the file, for a page shows pictures without saying who looks at them. */
  token: string;
  type: string;
}

const PICTURE_OF_A_TEXT = '100';
const NO_PARENT = '999999999';

const storedFiles = table<StoredFile>('stored_file');

/** What a browser shows without running anything in it, by the first bytes: names and types that come with a file prove nothing. */
const SAFE_TYPES: Record<string, RegExp> = {
  'image/png': /^89504e470d0a1a0a/,
  'image/jpeg': /^ffd8ff/,
  'image/gif': /^47494638(37|39)61/,
  'image/webp': /^52494646.{8}57454250/,
};

async function store(call: Call): Promise<{ file_url: string }> {
  const sent = call.body({ file }).file;
  const content = Buffer.from(await sent.arrayBuffer());
  const start = content.toString('hex', 0, 12);
  const type = Object.keys(SAFE_TYPES).find((name) => SAFE_TYPES[name]!.test(start));
  if (!type) throw invalid({}, `${sent.name} is no picture of the kinds JPG, PNG, GIF or WebP.`);

  const token = keepContent(call, content);
  call.store.add(storedFiles, { token, type });
  return { file_url: `${call.origin}/files/${token}` };
}

function serve(call: Call): Buffer {
  const stored = call.store.all(storedFiles).find(({ token }) => token === call.asked.params['token']);
  const content = stored && readContent(call, stored.token);
  if (!content) throw notFound('There is no such file.');
  Object.assign(call.answerHeaders, {
    'content-type': stored.type,
    'x-content-type-options': 'nosniff',
    'cache-control': 'private, max-age=31536000, immutable',
  });
  return content;
}

export const fileConfiguration = configuration(() => ({ files: { upload_max_size: 50 * 1024 * 1024 } }));

export const fileRoutes = routes((api) => {
  api.post('/files', (call) => {
    const { type, parent_id } = call.query;
    if (type !== PICTURE_OF_A_TEXT || parent_id !== NO_PARENT) throw unanswered(`files of type ${type} for ${parent_id}`);
    return store(call);
  });
  api.get('/files/:token', { open: true }, serve);
});
