import type { Call } from '../../core/call';
import { keepContent, readContent } from '../../core/data';
import { invalid, unanswered } from '../../core/errors';
import { table } from '../../core/feature';
import { readToken, writeToken } from '../../core/session';
import type { Row } from '../../core/store';
import { type User, isStaff, userTable } from '../../core/user';
import { formatOf, isPicture } from './file-formats';
import { fileOwner } from './file-owner.part';

/** A picture inside a text, which holds its address for good. */
interface TextPicture extends Row {
  /** Names the content. Whoever knows it sees a picture that belongs to no row. */
  token: string;
  type: string;
  owner?: { readonly type: string; readonly id: number };
}

const OF_NO_ROW = 100;
const NO_PARENT = 999999999;

/** In seconds: rights end an address, and not the time. */
const NEVER = 1e10;

export const textPictures = table<TextPicture>('stored_file');

export async function keepTextPicture(call: Call, sent: File): Promise<{ file_url: string }> {
  const owner = ownerOf(call);
  const content = Buffer.from(await sent.arrayBuffer());
  const format = formatOf(sent.name, content);
  if (!format || !isPicture(format.type)) throw invalid({}, `${sent.name} is no picture of the kinds JPG, PNG, GIF or WebP.`);
  return { file_url: addressOf(call, call.store.add(textPictures, { token: keepContent(call, content), type: format.type, owner })) };
}

/** The row that the upload names, if its user may add files to it. */
function ownerOf(call: Call): TextPicture['owner'] {
  const [type, id] = [Number(call.query['type']), Number(call.query['parent_id'])];
  if (type === OF_NO_ROW && id === NO_PARENT) return undefined;
  const resource = call.registry.of(fileOwner).find(({ types }) => types.includes(type))?.resource;
  if (!resource) throw unanswered(`files of type ${type}`);
  if (resource.section) call.demand(resource.section, 'edit');
  return { type: resource.type, id: call.row(resource, id).id };
}

/** An element shows a file without saying who looks at it. So the address says to whom it was told, and ends with that user's rights. */
function addressOf(call: Call, { token, owner }: TextPicture): string {
  const viewer = owner && writeToken({ sub: String(call.me.id), exp: NEVER, scopes: [token] }, call.data.secret);
  return `${call.origin}/files/${token}${viewer ? `?viewer=${viewer}` : ''}`;
}

function viewerOf(call: Call, token: string): User | undefined {
  const claims = readToken(String(call.query['viewer']), call.data.secret, call.time);
  return claims?.scopes.includes(token) ? call.store.find(userTable, Number(claims.sub)) : undefined;
}

function mayShow(call: Call, picture: TextPicture): boolean {
  call.user = viewerOf(call, picture.token);
  return isSeen(call, picture);
}

function isSeen(call: Call, { owner }: TextPicture): boolean {
  if (!owner) return true;
  const resource = call.registry.byType(owner.type);
  const row = resource && call.store.find(resource, owner.id);
  return !!row && !!call.user && (isStaff(call.user) || call.sees(resource, row));
}

/** Nothing for whoever may not see it. */
export function textPicture(call: Call): { content: Buffer; type: string } | undefined {
  const [picture] = call.store.by(textPictures, 'token', call.asked.params['token']);
  const content = picture && mayShow(call, picture) && readContent(call, picture.token);
  return content ? { content, type: picture!.type } : undefined;
}

/** Those inside a text that the caller sees, by their tokens: for files that are made of it. */
export function seenPictures(call: Call, text: string): Map<string, Buffer | undefined> {
  const tokens = new Set(Array.from(text.matchAll(/\/files\/([\w-]+)/g), ([, token]) => token!));
  const found = [...tokens].flatMap((token) => call.store.by(textPictures, 'token', token)).filter((picture) => isSeen(call, picture));
  return new Map(found.map(({ token }) => [token, readContent(call, token)]));
}
