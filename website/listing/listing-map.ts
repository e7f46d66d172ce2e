/*
 * Draws the map of a home only once its element comes within 200px of the window, so that visitors
 * who never scroll that far don't load the map code.
 */
import { WebsiteApiConfig } from '../kit/website-api-config';
import { websiteStore } from '../kit/website-store';

/** Shows where a home is, once somebody comes near it. */
export class ListingMap {
  static init(): void {
    const host = document.getElementById('map');
    if (!host) return;
    const watcher = new IntersectionObserver(
      ([entry]) => {
        if (!entry?.isIntersecting) return;
        // One sight is enough: if the watching went on, the map would be drawn again each time the
        // element came back into view.
        watcher.disconnect();
        // The address says it as well.
        ListingMap.createMap(host).catch(() => host.remove());
      },
      { rootMargin: '200px' },
    );
    watcher.observe(host);
  }

  private static async createMap(host: HTMLElement): Promise<void> {
    const { drawMap } = await import('./drawn-map');
    const { lat, lon } = host.dataset;
    drawMap(host, websiteStore.get('appConfig').public_path + WebsiteApiConfig.MAP, [Number(lon), Number(lat)]);
  }
}
