/*
 * Builds the card of each checklist step: its texts before and after it is passed, its drawing,
 * its estimated time and its link. It is a plain function that gets all that varies as arguments,
 * so the computed signal calling it decides when the cards are built anew. Callers pick a card by
 * the type of a step and then one of its two texts by whether the step is passed.
 */
import { UserRole } from '@app/core/user/user-role';
import type { UserRoleLabels } from '@app/core/user/user-role-i18n';
import { OwnerRoute, TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { VerificationRoute } from '@app/features/verification/api/verification-config';
import { OnBoardingStatisticEntryName } from '../api/on-boarding-statistic';

/**
 * A heading and the sentence under it.
 */
interface StepText {
  title: string;
  description: string;
}

export interface WidgetStep {
  /** Before what tests look for. */
  prefix: string;
  /** The name of its drawing. */
  image: string;
  /**
   * Serves twice: as the text alternative of the drawing and as the title of the row in the
   * sidebar.
   */
  alt: string;
  /**
   * An estimate for the user, shown only while the step is open.
   */
  minutes: number;
  /**
   * Followed where StepActionService has no action for the step. The sidebar also compares it with
   * the current path to disable the row.
   */
  link: string;
  open: StepText;
  passed: StepText;
}

/**
 * A record over the whole enum: a new entry there doesn't compile until it has a card here, which
 * is why lookups by type need no fallback.
 */
type Steps = Record<OnBoardingStatisticEntryName, WidgetStep>;

const { Property, TenantContacts, Leases, Verificaiton, OnlinePayments, Listings, OwnerContacts } = OnBoardingStatisticEntryName;

/**
 * Without onlyTenant, the lease step leads to the list of tenants; with an id, say 12, it leads
 * straight to the page of tenant 12. The flag isPm changes nothing but the closing words of the
 * listing step.
 */
export function widgetSteps(roles: UserRoleLabels, brand: string, isPm: boolean, onlyTenant?: number | string): Steps {
  // As the labels come, for the beginning of a sentence; the next line has them in lower case for
  // the middle. A label "Tenant" gives both "Tenant invited!" and "Invite your tenant".
  const [tenant, owner] = [roles[UserRole.Tenant], roles[UserRole.Owner]];
  const [aTenant, anOwner] = [tenant.toLowerCase(), owner.toLowerCase()];
  // Holds what doesn't depend on whether the step is passed; each entry spreads it and adds its
  // two texts.
  const step = (prefix: string, image: string, alt: string, minutes: number, link: string) => ({ prefix, image, alt, minutes, link });
  // The order of these entries has no effect on the screen: the steps are shown in the order of
  // the loaded checklist, and cards are only looked up.
  return {
    [Property]: {
      ...step('property', 'house', $localize`Property`, 2, PropertyRoute.Add),
      open: { title: $localize`Add a property`, description: $localize`Add your first property to get started using ${brand}:brand:.` },
      passed: {
        title: $localize`Property added!`,
        description: $localize`Keep adding or finish updating your property or move on to next step!`,
      },
    },
    [TenantContacts]: {
      ...step('tenants', 'person', $localize`Tenant`, 1, TenantRoute.List),
      open: {
        title: $localize`Invite your ${aTenant}:tenant:`,
        description: $localize`Invite your ${aTenant}:tenant: to track and keep up with your properties.`,
      },
      passed: {
        title: $localize`${tenant}:tenant: invited!`,
        description: $localize`Congrats on inviting your ${aTenant}:tenant:. Add more ${aTenant}:tenant: or move on to next step!`,
      },
    },
    [Leases]: {
      ...step('lease', 'money-document', $localize`Lease`, 3, onlyTenant ? TenantRoute.View(onlyTenant) : TenantRoute.List),
      open: {
        title: $localize`Create lease`,
        description: $localize`Create a lease for ${aTenant}:tenant: and manage leases in one place.`,
      },
      passed: { title: $localize`Lease created!`, description: $localize`Congrats on creating lease. Keep setting up your account!` },
    },
    [Verificaiton]: {
      ...step('verification', 'verification', $localize`Verification`, 3, VerificationRoute.Wizard),
      open: {
        title: $localize`Verify your identity`,
        description: $localize`Verify your identity so that other know they can trust you.`,
      },
      passed: { title: $localize`ID verified!`, description: $localize`Congrats on verifying your ID. Keep setting up your account!` },
    },
    [OnlinePayments]: {
      ...step('payments', 'purse', $localize`Online payments`, 4, '/settings/payments'),
      open: {
        title: $localize`Set up payments`,
        description: $localize`Get paid and track you accounts in ${brand}:brand: by setting up payments.`,
      },
      passed: {
        title: $localize`Payments setup!`,
        description: $localize`Congrats on setting up payments. Half way there – keep going!`,
      },
    },
    [Listings]: {
      ...step('market-property', 'money-box', $localize`Listing`, 5, '/listings/wizard'),
      open: { title: $localize`Market a property`, description: $localize`Market a listing to get more leads and sign more leases.` },
      passed: {
        title: $localize`Property market!`,
        // Theirs isn't the last step.
        description: isPm
          ? $localize`Congrats on marketing your first property. Keep going!`
          : $localize`Congrats on marketing your first property.`,
      },
    },
    [OwnerContacts]: {
      ...step('owners', 'person', $localize`Owner`, 5, OwnerRoute.List),
      open: {
        title: $localize`Invite your ${anOwner}:owner:`,
        description: $localize`Invite your ${anOwner}:owner: so they can see what is new with their property.`,
      },
      passed: { title: $localize`${owner}:owner: invited!`, description: $localize`Congrats on inviting your ${anOwner}:owner:.` },
    },
  };
}
