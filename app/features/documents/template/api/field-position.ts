import { type DocumentElement, DocumentElementKey as Key } from './document-element';

/** In which positions are stored: so many make up one point of the PDF, which is one pixel at 100 %. */
const UNITS = 1.25;

/** In points of a PDF. */
export interface FieldSize {
  readonly width: number;
  readonly height: number;
}

/** The place of a field, from the upper left corner of its page as that is shown: upright, and cut as its file says. */
export interface FieldBox extends FieldSize {
  readonly left: number;
  readonly top: number;
}

export type FieldPosition = Pick<DocumentElement, 'height' | 'width' | 'x_position' | 'y_position'>;

const round = (value: number): number => Math.round(value * 100) / 100;

/** Where a field lies. Of its height the lower edge is stored, so that it stays on its line. */
export const boxOf = ({ x_position = 0, y_position = 0, width = 0, height = 0 }: FieldPosition): FieldBox => ({
  left: x_position / UNITS,
  top: y_position / UNITS - height,
  width,
  height,
});

/** The reverse: what is stored of a field that lies there. */
export const positionOf = ({ left, top, width, height }: FieldBox): Required<FieldPosition> => ({
  x_position: round(left * UNITS),
  y_position: round((top + height) * UNITS),
  width: round(width),
  height: round(height),
});

const size = (width: number, height: number): FieldSize => ({ width, height });

/** With which a field is put on a page, and below which it never gets. */
export const fieldSizes: Readonly<Record<Key, FieldSize>> = {
  [Key.Signature]: size(135, 40.5),
  [Key.Initials]: size(85, 40),
  [Key.TextBox]: size(60, 22),
  [Key.DateSigned]: size(155, 22),
  [Key.Checkbox]: size(16, 16),
  [Key.UserName]: size(180, 22),
  [Key.UserEmail]: size(180, 22),
  [Key.UserLabel]: size(80, 22),
  [Key.DateLabel]: size(45, 22),
};
