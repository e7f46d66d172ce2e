/*
 * Maps the terms of leads to the texts and colours that users see. Each map is a `Record` over its
 * whole enum, so a new member doesn't compile until it has a label here. The texts are made once,
 * when the module is loaded, so translations that are loaded at run time have to be there before.
 * `leadName` falls back on the category only for a missing name: null with `Tenant` gives
 * "Tenant", while an empty string stays empty.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import type { Lead } from './lead';
import { LeadCallResult, LeadCategory, LeadSource, LeadStatus, LeadType } from './lead-terms';

export const leadStatusI18n: Record<LeadStatus, string> = {
  [LeadStatus.New]: $localize`New`,
  [LeadStatus.Working]: $localize`Working`,
  [LeadStatus.Closed]: $localize`Closed`,
};

/**
 * Takes its texts from `leadStatusI18n`, which therefore has to be defined above.
 */
export const leadEStatus: Record<LeadStatus, EStatusOption> = {
  [LeadStatus.New]: { text: leadStatusI18n[LeadStatus.New], color: 'primary' },
  [LeadStatus.Working]: { text: leadStatusI18n[LeadStatus.Working], color: 'progress' },
  [LeadStatus.Closed]: { text: leadStatusI18n[LeadStatus.Closed], color: 'inactive' },
};

export const leadTypeI18n: Record<LeadType, string> = {
  [LeadType.Hot]: $localize`Hot`,
  [LeadType.Warm]: $localize`Warm`,
  [LeadType.Cold]: $localize`Cold`,
};

export const leadCategoryI18n: Record<LeadCategory, string> = {
  [LeadCategory.Tenant]: $localize`Tenant`,
  [LeadCategory.Owner]: $localize`Owner`,
};

/**
 * Labels needn't follow the names of the members: `Manual` reads "Added by hand".
 */
export const leadSourceI18n: Record<LeadSource, string> = {
  [LeadSource.RentalApplication]: $localize`Rental application`,
  [LeadSource.RequestedTour]: $localize`Requested tour`,
  [LeadSource.SentQuestion]: $localize`Question`,
  [LeadSource.Dwelio]: $localize`Dwelio`,
  [LeadSource.Zillow]: $localize`Zillow`,
  [LeadSource.PremiumLeads]: $localize`Premium leads`,
  [LeadSource.RentPath]: $localize`RentPath`,
  [LeadSource.Manual]: $localize`Added by hand`,
  [LeadSource.ContactForm]: $localize`Contact form`,
  [LeadSource.PublicProfile]: $localize`Public profile`,
};

export const leadCallResultI18n: Record<LeadCallResult, string> = {
  [LeadCallResult.Connected]: $localize`Connected`,
  [LeadCallResult.NoAnswer]: $localize`No answer`,
  [LeadCallResult.Voicemail]: $localize`Voicemail`,
  [LeadCallResult.WrongNumber]: $localize`Wrong number`,
};

/** Not everybody who asks says who they are. */
export const leadName = ({ name, category }: Pick<Lead, 'name' | 'category'>): string => name ?? leadCategoryI18n[category];
