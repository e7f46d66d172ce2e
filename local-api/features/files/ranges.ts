import type { Call } from '../../core/call';
import { Refusal } from '../../core/errors';

/** The part that a player asks for when somebody jumps to a place in a video, or all. */
export function partOf({ asked, answerHeaders }: Call, content: Buffer): Buffer {
  answerHeaders['accept-ranges'] = 'bytes';
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(String(asked.headers['range'])) ?? [];
  if (!first && !last) return content;
  const from = first ? Number(first) : Math.max(0, content.length - Number(last));
  const to = first && last ? Math.min(Number(last), content.length - 1) : content.length - 1;
  if (from > to) throw new Refusal(416, { message: 'The file has no such part.' });
  answerHeaders['content-range'] = `bytes ${from}-${to}/${content.length}`;
  return content.subarray(from, to + 1);
}
