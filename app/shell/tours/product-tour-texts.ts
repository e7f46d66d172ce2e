/*
 * Holds what the tour says at each step. The popup looks an entry up by the active key, so nothing
 * here depends on the page or the user. The texts go through `$localize` when the module is first
 * evaluated, so translations that are loaded at run time have to be there before it is imported.
 */
import { HelpCenterFaqUrlConfig } from '@app/core/links/support-url-config';
import { FaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { ProductTourKey } from './product-tour';

/**
 * What the popup says about one step. An entry without `learnMore`, such as the one for the
 * resource center, has no article to lead to.
 */
export interface ProductTourText {
  /**
   * Plain words in each entry below, while some descriptions contain bold text.
   */
  title: string;
  /** May hold simple markup. */
  description: string;
  /** An article of the help site. */
  learnMore?: string;
}

/**
 * Typed over the whole enum: a key added to `ProductTourKey` doesn't compile until it has a text
 * here. The order of the entries has no effect, since `PRODUCT_TOUR_CONFIG` sets the order of the
 * steps, and a key that is missing there is never reached by `next()` or `back()`. An article is
 * named by a constant or by its path, as for the forms.
 */
export const productTourTexts: Record<ProductTourKey, ProductTourText> = {
  [ProductTourKey.MenuSwitcher]: {
    title: $localize`Navigate menu`,
    description: $localize`When not in use, the Navigate Menu is hidden. You can pin it and keep it open here.`,
  },
  [ProductTourKey.Notifications]: {
    title: $localize`Notifications`,
    description: $localize`See what's happened in the system since your last log-in. Here, you'll be notified of all important actions and events regarding your business.`,
    learnMore: HelpCenterFaqUrlConfig.GENERAL_OVERVIEW,
  },
  [ProductTourKey.GlobalSearch]: {
    title: $localize`Dashboard search`,
    description: $localize`Search for contacts, properties, transactions, reports, maintenance, applications, listings, leads, and more.`,
    learnMore: FaqUrlConfig.GLOBAL_SEARCH,
  },
  [ProductTourKey.Messenger]: {
    title: $localize`Messaging`,
    description: $localize`Click the "<b>Messaging</b>" icon to access your conversations, communicate with your contacts, and send important files.`,
    learnMore: HelpCenterFaqUrlConfig.GENERAL_OVERVIEW,
  },
  [ProductTourKey.ResourceCenter]: {
    title: $localize`Resource center`,
    description: $localize`Explore the software through webinars & training, the help center, case studies, or contact our support team for assistance.`,
  },
  [ProductTourKey.Account]: {
    title: $localize`Avatar & Settings`,
    description: $localize`You can log in to multiple user accounts and easily switch between them or go to Global Settings and update your profile, password and more right here.`,
    learnMore: HelpCenterFaqUrlConfig.GENERAL_OVERVIEW,
  },
  [ProductTourKey.Owners]: {
    title: $localize`Property owners`,
    description: $localize`Keep the owners you work for in one place, and connect with them to share what concerns their properties.`,
    learnMore: HelpCenterFaqUrlConfig.GENERAL_OVERVIEW,
  },
  [ProductTourKey.ManagementTools]: {
    title: $localize`Management tools`,
    description: $localize`Charge your <b>management fees</b> and pay out the owners, by rules that you set once.`,
    learnMore: HelpCenterFaqUrlConfig.GENERAL_OVERVIEW,
  },
  [ProductTourKey.Forms]: {
    title: $localize`Landlord forms`,
    description: $localize`Find ready-made forms for leases, notices and inspections, and fill them in with your own data.`,
    learnMore: '/faq/question/900',
  },
};
