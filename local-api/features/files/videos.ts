const WEBM = 0x1a45dfa3;

/** Whether the whole of it has arrived: without its index, which may stand at the end, nothing plays. */
export function isPlayable(content: Buffer): boolean {
  if (content.readUInt32BE(0) === WEBM) return true;
  const boxes: string[] = [];
  for (let at = 0; at + 8 <= content.length;) {
    const size = content.readUInt32BE(at);
    boxes.push(content.toString('latin1', at + 4, at + 8));
    // 1 stands for a length of eight bytes, 0 for all that follows.
    const length = size === 1 && at + 16 <= content.length ? Number(content.readBigUInt64BE(at + 8)) : size || content.length - at;
    if (length < 8 || at + length > content.length) return false;
    at += length;
  }
  return boxes.includes('moov') && boxes.includes('mdat');
}
