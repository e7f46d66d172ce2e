import { Directive, TemplateRef, ViewContainerRef, inject } from '@angular/core';

/** Shows its template under the main brand alone. */
@Directive({ selector: '[companyKSUser]' })
export class CompanyKSUserDirective {
  constructor() {
    if (window.company.isKS) inject(ViewContainerRef).createEmbeddedView(inject(TemplateRef));
  }
}
