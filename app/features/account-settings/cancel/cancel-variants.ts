/*
 * Holds the texts, icons and reasons for closing an account, as plain tables without any logic.
 * `cancelVariants` is looked up by portal and says what is lost and which reasons are offered; the
 * other three tables are looked up by reason and give its label, its icon and the question that
 * follows. The tables are filled as the module is loaded, so translations that are loaded at run
 * time have to be there before it is imported.
 */
import type { Portal } from '@app/core/portals/portal';
import { AccountDeleteReason as Reason } from '../api/account-delete-reason';

/**
 * The suffix becomes part of a file name: `ll` leads to
 * `/images/shared/cancel/lose-access-ll.svg`. A new variant therefore needs a picture of that
 * name.
 */
export interface CancelVariant {
  /** Ends the name of its picture. */
  readonly suffix: string;
  readonly losses: readonly { readonly icon: string; readonly text: string }[];
  /**
   * A choice from the reasons, with `Other` last in each variant. Tenants, for example, get
   * WrongAccountType but not HiredPm, while professionals get DontHaveJobOffers.
   */
  readonly reasons: readonly Reason[];
  /** There is something that can be taken along. */
  readonly hasExport?: boolean;
}

/**
 * Short names for the tables below. This reads the enum at run time, so its import can't become a
 * type import like the one of `Portal`.
 */
const { DontHaveJobOffers, DontNeed, HiredPm, MissingFunctionality, Other, SwitchSoftware, WrongAccountType } = Reason;

/** What each role loses, and the reasons that it may have. */
export const cancelVariants: Readonly<Record<Exclude<Portal, 'staff'>, CancelVariant>> = {
  landlord: {
    suffix: 'll',
    losses: [
      { icon: 'ri-building-line', text: $localize`Manage your properties.` },
      { icon: 'ri-key-2-line', text: $localize`Look after leases and tenants.` },
      { icon: 'ri-book-open-line', text: $localize`Keep your books.` },
      { icon: 'ri-money-dollar-circle-line', text: $localize`Accept online payments.` },
    ],
    reasons: [DontNeed, HiredPm, MissingFunctionality, SwitchSoftware, Other],
    hasExport: true,
  },
  owner: {
    suffix: 'ow',
    losses: [
      { icon: 'ri-money-dollar-circle-line', text: $localize`Manage funds sent to and received from property managers.` },
      { icon: 'ri-tools-fill', text: $localize`View shared maintenance requests.` },
      { icon: 'ri-chat-3-line', text: $localize`Chat with your property managers.` },
      { icon: 'ri-file-text-line', text: $localize`Have an access to your files.` },
    ],
    reasons: [DontNeed, HiredPm, MissingFunctionality, SwitchSoftware, Other],
  },
  tenant: {
    suffix: 'tt',
    losses: [
      { icon: 'ri-history-fill', text: $localize`Access your rental history.` },
      { icon: 'ri-money-dollar-circle-line', text: $localize`Pay rent online.` },
      { icon: 'ri-tools-fill', text: $localize`Submit maintenance requests.` },
      { icon: 'ri-home-4-line', text: $localize`Find a new place due to your preferences.` },
    ],
    reasons: [DontNeed, WrongAccountType, MissingFunctionality, SwitchSoftware, Other],
  },
  professional: {
    suffix: 'sp',
    losses: [
      { icon: 'ri-tools-fill', text: $localize`Receive tasks from landlords.` },
      { icon: 'ri-money-dollar-circle-line', text: $localize`Accept online payments.` },
      { icon: 'ri-chat-3-line', text: $localize`Communicate with connected clients.` },
      { icon: 'ri-star-line', text: $localize`Use portfolio website.` },
    ],
    reasons: [DontNeed, MissingFunctionality, DontHaveJobOffers, Other],
    hasExport: true,
  },
};

/**
 * `Record<Reason, string>` asks for an entry per reason, here and in the two tables below, so a
 * new reason doesn't compile until it has a label, an icon and a question. Nothing asks for it in
 * the `reasons` of a variant, though: there it has to be added by hand, or nobody is offered it.
 */
export const cancelReasonI18n: Record<Reason, string> = {
  [DontNeed]: $localize`I don't need it anymore`,
  [MissingFunctionality]: $localize`I'm missing functionality`,
  [SwitchSoftware]: $localize`I found a different software`,
  [HiredPm]: $localize`I hired a property manager/company`,
  [DontHaveJobOffers]: $localize`Lack of job offers`,
  [WrongAccountType]: $localize`I chose the wrong account type`,
  [Other]: $localize`I have another reason`,
};

/**
 * Keyed by reason and not by position, so the order here doesn't have to follow that of `reasons`.
 */
export const cancelReasonIcon: Record<Reason, string> = {
  [DontNeed]: 'ri-zzz-line',
  [MissingFunctionality]: 'ri-puzzle-line',
  [SwitchSoftware]: 'ri-arrow-left-right-line',
  [HiredPm]: 'ri-user-star-line',
  [DontHaveJobOffers]: 'ri-briefcase-line',
  [WrongAccountType]: 'ri-user-settings-line',
  [Other]: 'ri-chat-1-line',
};

/** What the field below the reasons asks then. */
export const cancelFeedbackDescriptionI18n: Record<Reason, string> = {
  [DontNeed]: $localize`What has changed for you?`,
  [MissingFunctionality]: $localize`What would you have needed?`,
  [SwitchSoftware]: $localize`Which one is it, and what does it do better?`,
  [HiredPm]: $localize`What do they take off your hands?`,
  [DontHaveJobOffers]: $localize`What kind of jobs have you been looking for?`,
  [WrongAccountType]: $localize`Which type would have been right?`,
  [Other]: $localize`Please tell us your reason.`,
};
