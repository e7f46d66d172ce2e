/** What a state wants of the frame around it; stands in the state's data. */
export class PageSettings {
  readonly isHeader: boolean = true;
  readonly isBreadCrumbs: boolean = true;
  readonly isMobileHeader: boolean = true;
  readonly isMobileNavigation: boolean = false;
  readonly isFooter: boolean = true;
  readonly isLargeContainer: boolean = false;
  /** A page without a header has no product tour either, unless it asks for one. */
  readonly isProductTourDisabled: boolean;
  /** On phones, a tenant's page reaches from edge to edge unless this is false. */
  readonly isIgnoreContainerOnMobile?: boolean;

  constructor(options: Partial<PageSettings> = {}) {
    Object.assign(this, options);
    this.isProductTourDisabled = options.isProductTourDisabled ?? !this.isHeader;
  }
}
