import type { Company } from '@frontend/global/company/company';
import type { EarlyPage } from './early-page';
import type { MobileBridge } from './mobile/mobile-bridge';

declare global {
  interface Window {
    /** True inside the phone apps. */
    isApp?: boolean;
    mobile?: MobileBridge;
    early?: EarlyPage;
    /** The organization that serves this page; there before any screen module is evaluated. */
    company: Company;
    dataLayer: Record<string, unknown>[];
    /** An id of this browser, or of the phone inside the phone apps. */
    deviceUUID?: string;
    $injector?: import('angular').auto.IInjectorService;
    myAppErrorLog?: unknown[];
  }
}
