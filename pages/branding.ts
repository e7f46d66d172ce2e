import type { ApiConfig } from '@app/core/config/api-config';
import { fetchConfig } from '@app/core/config/load-api-config';
import { Company, type Organizations } from '@frontend/global/company/company';

declare global {
  interface Window {
    /** The model of the organizations, for whatever a deployment adds to these pages. */
    whitelabel: { Company: typeof Company };
  }
}

window.whitelabel = { Company };

/** Asks for these keys of the configuration. Without an answer the page stays as it is. */
export async function askConfig(keys: (keyof ApiConfig)[]): Promise<ApiConfig | undefined> {
  try {
    const answer = await fetchConfig(keys);
    return (await answer.json()).data;
  } catch (error) {
    console.error('Error fetching config:', error);
    return undefined;
  }
}

/** Shows whose page it is: fills the places that the markup leaves for the organization. */
export function brandPage(organizations: Organizations): Company {
  const company = new Company(Company.getIdByHostOrDefault(location.host, organizations), organizations);
  const { logo_svg: logo, favicon } = company.media;
  document.documentElement.dataset['brand'] = company.id;

  fill('src="logo"', (image: HTMLImageElement) => {
    image.src = logo?.file_url ?? '';
    image.alt = company.title;
  });
  fill('href="promo"', (link: HTMLAnchorElement) => (link.href = company.promo ?? '/'));
  fill('title', (element: HTMLElement) => (element.textContent = company.title));
  if (favicon) document.getElementById('favicon')?.setAttribute('href', favicon.file_url);
  return company;
}

function fill<Kind extends Element>(mark: string, put: (element: Kind) => void): void {
  for (const element of document.querySelectorAll<Kind>(`[data-whitelabel-${mark}]`)) {
    put(element);
    element.removeAttribute(`data-whitelabel-${mark.split('=')[0]}`);
  }
}
