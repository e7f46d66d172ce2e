import type { CropArea } from '@app/core/model/stored-file';

/** In pixels of the picture. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Extent {
  width: number;
  height: number;
}

const clamp = (value: number, min: number, max: number): number => Math.min(Math.max(value, min), max);

/** What was cut last time, or as much of the middle as the form allows. */
export function firstSelection(picture: Extent, form: Extent, area?: CropArea): Box {
  if (area) return { x: area.x, y: area.y, width: area.x2 - area.x, height: area.y2 - area.y };
  const scale = Math.min(picture.width / form.width, picture.height / form.height);
  const [width, height] = [form.width * scale, form.height * scale];
  return { x: (picture.width - width) / 2, y: (picture.height - height) / 2, width, height };
}

export const moved = (box: Box, picture: Extent, dx: number, dy: number): Box => ({
  ...box,
  x: clamp(box.x + dx, 0, picture.width - box.width),
  y: clamp(box.y + dy, 0, picture.height - box.height),
});

/** Which corner is dragged: 1 stands for right or bottom, 0 for left or top. */
export interface Corner {
  right: 0 | 1;
  bottom: 0 | 1;
}

/** The opposite corner and the form stay. */
export function resized(box: Box, picture: Extent, { right, bottom }: Corner, dx: number): Box {
  const ratio = box.width / box.height;
  const [fixedX, fixedY] = [right ? box.x : box.x + box.width, bottom ? box.y : box.y + box.height];
  const room = Math.min(right ? picture.width - fixedX : fixedX, (bottom ? picture.height - fixedY : fixedY) * ratio);
  const width = clamp(box.width + (right ? dx : -dx), Math.min(room, picture.width / 20), room);
  const height = width / ratio;
  return { x: right ? fixedX : fixedX - width, y: bottom ? fixedY : fixedY - height, width, height };
}
