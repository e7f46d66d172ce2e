/*
 * Adds the campaign data of a tracker on the page to a sign-up payload, renaming its fields to the
 * snake case used there.
 */
import { Injectable } from '@angular/core';

/** What the page's attribution tracker leaves on the document. */
interface AttributionData {
  landing_page_group?: string;
  landingURL?: string;
  drillData?: Partial<Record<'channel' | 'drillDown1' | 'drillDown2' | 'drillDown3' | 'drillDown4', string>>;
}

/** Tells with a sign-up which campaign brought the visitor. */
@Injectable({ providedIn: 'root' })
export class AuthAttributerService {
  withAttributer<Payload extends object>(payload: Payload): Payload & { attributer?: Record<string, string | undefined> } {
    const { data } = (document as { FlareTrk?: { data?: AttributionData } }).FlareTrk ?? {};
    // In the phone app or without tracker data the very same payload object comes back, with no
    // attributer added.
    if (window.isApp || !data) return payload;
    // A copy, so the caller's payload stays unchanged; fields the tracker left out are undefined.
    return {
      ...payload,
      attributer: {
        landing_page_group: data.landing_page_group,
        landing_url: data.landingURL,
        channel: data.drillData?.channel,
        drill_down_1: data.drillData?.drillDown1,
        drill_down_2: data.drillData?.drillDown2,
        drill_down_3: data.drillData?.drillDown3,
        drill_down_4: data.drillData?.drillDown4,
      },
    };
  }
}
