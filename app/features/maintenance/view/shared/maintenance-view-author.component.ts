/*
 * Writes one line saying when a request was created and, if known, by whom. A recurring_id is
 * tested first and means the request was created automatically, so an author name passed along
 * with it is not shown. With neither a series nor a name, only the date remains.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { MaintenanceRequest } from '../../api/maintenance';

@Component({
  selector: 'maintenance-view-author',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CreatedAtDirective],
  template: `
    <created-at data-test="maintenance-creator">
      @if (item().recurring_id) {
        <ng-container i18n>Created automatically on {{ day() }}</ng-container>
      } @else if (authorName()) {
        <ng-container i18n>Created by {{ authorName() }} on {{ day() }}</ng-container>
      } @else {
        <ng-container i18n>Created on {{ day() }}</ng-container>
      }
    </created-at>
  `,
})
export class MaintenanceViewAuthorComponent {
  readonly item = input.required<MaintenanceRequest>();
  /** Some landlords hide it. */
  readonly authorName = input<string | null>();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Shared by the three wordings in the template and recomputed when the item changes.
   */
  protected readonly day = computed(() => this.dateFormatService.format(this.item().created_at, 'date'));
}
