/*
 * Describes utility providers to the generic record list: texts, limit, what a card shows and
 * which dialog edits one. The functions are plain mappings from a provider to its title and
 * labelled facts.
 */
import { safeAddress } from '@app/core/http/safe-address';
import { professionalGeneralProviderI18n } from '@app/features/professional-categories/api/general-provider-labels';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import type { UtilityProvider } from '../../api/ownership';
import { PropertyFormLimits } from '../../api/property-form-limits';
import type { RecordKind } from './record-kind';

/**
 * Typed as partial by number, so that a category without a label is undefined and the title falls
 * back to empty text.
 */
const labels: Partial<Record<number, string>> = professionalGeneralProviderI18n;

export const providerKind: RecordKind<UtilityProvider> = {
  key: 'providers',
  icon: 'ri-user-2-line',
  heading: $localize`Utility providers`,
  empty: $localize`No utility providers added`,
  most: PropertyFormLimits.providers,
  title: ({ utility_category_id }) => labels[utility_category_id] ?? '',
  // A missing cost is written as an amount of 0; passing null on would give no text at all.
  summary: ({ professional, amount: cost }, { amount }) => [
    { label: $localize`Service Pro`, value: professional.name },
    { label: $localize`Estimated monthly cost`, value: amount(cost ?? 0), isStrong: true, test: 'amount' },
  ],
  // The visible website loses its leading http or https scheme in any letter case, while the link
  // is made from the full value.
  details: ({ professional: { email, phone, website } }) => [
    { label: $localize`Email`, value: email, href: email && `mailto:${email}`, test: 'email' },
    { label: $localize`Website`, value: website?.replace(/^https?:\/\//i, ''), href: safeAddress(website), test: 'website' },
    { label: $localize`Phone`, value: phone && PhoneMaskPipe.transform(phone), href: phone && `tel:+${phone}`, test: 'phone' },
  ],
  test: ({ professional }) => professional.name,
  form: () => import('./forms/property-provider-modal.component').then((file) => file.PropertyProviderModalComponent),
};
