import { Directive, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import { CompanyFilterService } from '../api/company-filter.service';

/** Content that exists only while staff work on the main organization. Another choice starts the page anew. */
@Directive({ selector: '[companyKSSelected]' })
export class CompanyKSSelectedDirective {
  constructor() {
    if (inject(CompanyFilterService).companyFilter.isKS) inject(ViewContainerRef).createEmbeddedView(inject(TemplateRef));
  }
}
