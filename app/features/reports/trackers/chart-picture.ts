/*
 * Turns a chart on the page into a JPEG by way of an image of its SVG, painted on a canvas at
 * twice its size. The caller gets undefined when the chart isn't there or has no SVG yet.
 */
import { ReportChartImageHelper } from '../shared/report-chart-image.helper';

/** Sharp on paper too. */
const SCALE = 2;

/** A drawn chart as a `data:` address of a photo, which any file can hold. */
export async function chartPicture(host: HTMLElement, id: string): Promise<string | undefined> {
  const chart = host.querySelector(`#${id}`);
  const drawn = chart?.querySelector('svg');
  if (!drawn) return undefined;
  // Measured on the page, as the detached copy below has no layout and would give 0 by 0.
  const { height, width } = drawn.getBoundingClientRect();
  const container = document.createElement('div');
  // A copy, because the helper swaps the chart for an image, which would otherwise vanish from the
  // page.
  container.append(chart!.cloneNode(true));
  const image = ReportChartImageHelper.generateQualityChart(container, [id]).querySelector('img')!;
  // Drawing before the image is decoded could leave the canvas blank.
  await image.decode();
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [width * SCALE, height * SCALE];
  const context = canvas.getContext('2d')!;
  // JPEG has no transparency: without this the empty parts of the chart would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.92);
}
