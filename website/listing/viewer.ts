import BiggerPicture from 'bigger-picture';
import 'bigger-picture/css';

/** Loaded with the first click on a picture. */
export function createViewer(items: object[], position: number): void {
  const target = document.createElement('div');
  document.body.append(target);
  BiggerPicture({ target }).open({ items, position, intro: 'fadeup', onClosed: () => target.remove() });
}
