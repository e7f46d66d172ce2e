/*
 * Makes the slot tags of a report section known to Angular; the title is also a second-level
 * heading.
 */
import { Directive } from '@angular/core';

@Directive({ selector: 'report-section-title', host: { role: 'heading', 'aria-level': '2' } })
export class ReportSectionTitleDirective {}

@Directive({ selector: 'report-section-description' })
export class ReportSectionDescriptionDirective {}

@Directive({ selector: 'report-section-body' })
export class ReportSectionBodyDirective {}
