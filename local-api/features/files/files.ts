import type { Call } from '../../core/call';
import { keepContent, readContent } from '../../core/data';
import { invalid, notFound, unanswered } from '../../core/errors';
import { configuration, routes, table } from '../../core/feature';
import { file } from '../../core/fields';
import { readToken, writeToken } from '../../core/session';
import type { Row } from '../../core/store';
import { type User, isStaff, userTable } from '../../core/user';

interface StoredFile extends Row {
  /** Names the content. Whoever knows it sees a file that belongs to no row. */
  token: string;
  type: string;
  /** The row that it belongs to. Pictures of texts belong to none. */
  owner?: { readonly type: string; readonly id: number };
}

const PICTURE_OF_A_TEXT = 100;
const NO_PARENT = 999999999;

/** In seconds: rights end an address, and not the time. */
const NEVER = 1e10;

const storedFiles = table<StoredFile>('stored_file');

/** What a browser shows without running anything in it, by the first bytes: names and types that come with a file prove nothing. */
const SAFE_TYPES: Record<string, RegExp> = {
  'image/png': /^89504e470d0a1a0a/,
  'image/jpeg': /^ffd8ff/,
  'image/gif': /^47494638(37|39)61/,
  'image/webp': /^52494646.{8}57454250/,
};

async function store(call: Call): Promise<{ file_url: string }> {
  const owner = ownerOf(call);
  const sent = call.body({ file }).file;
  const content = Buffer.from(await sent.arrayBuffer());
  const start = content.toString('hex', 0, 12);
  const type = Object.keys(SAFE_TYPES).find((name) => SAFE_TYPES[name]!.test(start));
  if (!type) throw invalid({}, `${sent.name} is no picture of the kinds JPG, PNG, GIF or WebP.`);
  return { file_url: addressOf(call, call.store.add(storedFiles, { token: keepContent(call, content), type, owner })) };
}

/** The row that the upload names, if its user may add files to it. */
function ownerOf(call: Call): StoredFile['owner'] {
  const [type, id] = [Number(call.query['type']), Number(call.query['parent_id'])];
  if (type === PICTURE_OF_A_TEXT && id === NO_PARENT) return undefined;
  const resource = call.registry.of('file owner').find(({ types }) => types.includes(type))?.resource;
  if (!resource) throw unanswered(`files of type ${type}`);
  if (resource.section) call.demand(resource.section, 'edit');
  return { type: resource.type, id: call.row(resource, id).id };
}

/** An element shows a file without saying who looks at it. So the address says to whom it was told, and ends with that user's rights. */
function addressOf(call: Call, { token, owner }: StoredFile): string {
  const viewer = owner && writeToken({ sub: String(call.me.id), exp: NEVER, scopes: [token] }, call.data.secret);
  return `${call.origin}/files/${token}${viewer ? `?viewer=${viewer}` : ''}`;
}

function viewerOf(call: Call, token: string): User | undefined {
  const claims = readToken(String(call.query['viewer']), call.data.secret, call.time);
  return claims?.scopes.includes(token) ? call.store.find(userTable, Number(claims.sub)) : undefined;
}

function mayShow(call: Call, { token, owner }: StoredFile): boolean {
  call.user = viewerOf(call, token);
  if (!owner) return true;
  const resource = call.registry.byType(owner.type);
  const row = resource && call.store.find(resource, owner.id);
  return !!row && !!call.user && (isStaff(call.user) || call.sees(resource, row));
}

function serve(call: Call): Buffer {
  const [stored] = call.store.by(storedFiles, 'token', call.asked.params['token']);
  const content = stored && mayShow(call, stored) && readContent(call, stored.token);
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
  api.post('/files', store);
  api.get('/files/:token', { open: true }, serve);
});
