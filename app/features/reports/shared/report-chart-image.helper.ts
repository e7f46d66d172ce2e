import { ClientDeviceService } from '@app/shell/browser/client-device.service';

/** Charts as pictures, for a file or for paper. */
export class ReportChartImageHelper {
  /** Puts a picture in the place of each chart. */
  static generateQualityChart(container: HTMLElement, ids: readonly string[]): HTMLElement {
    const isMobile = ClientDeviceService.isMobile();
    for (const id of ids) {
      const element = container.querySelector(`[id=${JSON.stringify(id)}]`);
      const chart = element?.querySelector('svg');
      if (!chart) continue;
      const image = new Image();
      image.src = `data:image/svg+xml;base64,${toBase64(new XMLSerializer().serializeToString(chart))}`;
      image.style.cssText = `margin-bottom: 30px; margin-left: ${isMobile ? 5 : 15}%; width: ${isMobile ? 40 : 70}%`;
      element!.replaceWith(image);
    }
    return container;
  }
}

/** Of the text's UTF-8 bytes, since a chart may hold any currency sign. */
const toBase64 = (text: string): string => btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''));
