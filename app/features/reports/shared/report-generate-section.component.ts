import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A numbered line of a report's page: what is chosen there at the left, its fields at the right. */
@Component({
  selector: 'report-generate-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <b aria-hidden="true">{{ index() }}</b>
    <div>
      <ng-content select="report-section-title" />
      <ng-content select="report-section-description" />
    </div>
    <ng-content select="report-section-body" />
  `,
  styleUrl: './report-generate-section.component.css',
})
export class ReportGenerateSectionComponent {
  readonly index = input.required<number>();
}
