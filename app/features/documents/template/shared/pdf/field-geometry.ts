import { DocumentElementKey } from '../../api/document-element';
import type { FieldBox, FieldSize } from '../../api/field-position';
import { DocumentElementHelper } from '../elements/document-element.helper';

type Edges = Pick<DOMRect, 'bottom' | 'left' | 'right' | 'top'>;

/** Of a signature, by how much it may grow. */
const LARGEST = 2.5;

const within = (value: number, least: number, most: number): number => Math.max(least, Math.min(value, most));

/** In pixels: a field so little over the edge is moved back onto the page. Nobody hits a corner exactly. */
const SLACK = 10;

const holds = (outer: Edges, inner: Edges): boolean =>
  inner.left >= outer.left - SLACK &&
  inner.top >= outer.top - SLACK &&
  inner.right <= outer.right + SLACK &&
  inner.bottom <= outer.bottom + SLACK;

const touches = (one: Edges, other: Edges): boolean =>
  one.left < other.right && one.right > other.left && one.top < other.bottom && one.bottom > other.top;

/** Which page takes what is held there: none unless all of it lies on one page and in sight, and "off" beside all pages. */
export function placeUnder(held: Edges, pages: readonly Edges[], window: Edges): number | 'edge' | 'off' {
  const place = holds(window, held) ? pages.findIndex((page) => holds(page, held)) : -1;
  if (place >= 0) return place;
  return touches(window, held) && pages.some((page) => touches(page, held)) ? 'edge' : 'off';
}

/** As far as the page reaches. */
export const movedBy = (box: FieldBox, right: number, down: number, page: FieldSize): FieldBox => ({
  ...box,
  left: within(box.left + right, 0, page.width - box.width),
  top: within(box.top + down, 0, page.height - box.height),
});

/** A field whose right or lower edge is pulled: from its smallest size on, up to the edge of the page. A signature keeps its shape. */
export function resizedBy(key: string, box: FieldBox, right: number, down: number, page: FieldSize): FieldBox {
  const least = DocumentElementHelper.getMinSize(key)!;
  const room = { width: page.width - box.left, height: page.height - box.top };
  if (key !== DocumentElementKey.Signature) {
    const [width, height] = [within(box.width + right, least.width, room.width), within(box.height + down, least.height, room.height)];
    return { ...box, width, height };
  }
  const shape = least.width / least.height;
  const most = Math.min(LARGEST * least.width, room.width, room.height * shape);
  const width = within(box.width + (right || down * shape), least.width, most);
  return { ...box, width, height: width / shape };
}
