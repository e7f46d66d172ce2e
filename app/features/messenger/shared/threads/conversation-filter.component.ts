/*
 * Shows a button that unfolds a small form and emits the whole filter at each change of it. The
 * form belongs to the class and not to the unfolded part, so choices stay, and stay counted on the
 * button, while it is closed. A single form serves both kinds of conversation; the template only
 * picks which of its controls are shown.
 */
import { ChangeDetectionStrategy, Component, computed, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { AssigneeFormHelper, AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ListingSelectComponent } from '@app/features/listings/pickers/listing-select.component';
import { MaintenanceAssigneeSelectComponent } from '@app/features/maintenance/pickers/maintenance-assignee-select.component';
import { PropertyFilterSelectComponent } from '@app/features/properties/pickers/property-filter-select.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { DateRange } from '@app/ui/forms/dates/date-range.helper';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ThreadListParams } from '../../api/messenger.api';

export type ThreadFilterValue = Pick<ThreadListParams, 'assignee' | 'date' | 'listing_id' | 'property_id'>;

/** Narrows the list of conversations: those about repairs by home, work and day, those with leads by the home that they ask about. */
@Component({
  selector: 'conversation-filter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, ListingSelectComponent, MaintenanceAssigneeSelectComponent, PicklineFormsModule, PropertyFilterSelectComponent],
  template: `
    <button data-test="filter" link type="button" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
      <i aria-hidden="true" class="ri-filter-3-line"></i> <ng-container i18n>Filter</ng-container>
      @if (count()) {
        ({{ count() }})
      }
    </button>
    @if (isOpen()) {
      <div [formGroup]="form">
        @if (isAboutLeads()) {
          <listing-select allowClear formControlName="listing_id" i18n-label label="Listing" [filter]="{ with_unlisted: true }" />
        } @else {
          <property-filter-select allowClear formControlName="property_id" i18n-label label="Property" />
          <maintenance-assignee-select allowClear formControlName="assignee" i18n-label label="Assignee" />
          <pickline-date-range formControlName="date" i18n-label label="Last message" />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 0 var(--space-4) var(--space-2);
    }

    div {
      padding-top: var(--space-2);
    }
  `,
})
export class ConversationFilterComponent {
  /**
   * Changes the visible fields only. The values of the hidden ones aren't reset and are still
   * emitted.
   */
  readonly isAboutLeads = input(false);
  readonly filterChange = output<ThreadFilterValue>();

  /**
   * Null stands for no restriction, and is passed on as such.
   */
  protected readonly form = new FormGroup({
    property_id: new FormControl<number | null>(null),
    assignee: new FormControl<string | null>(null),
    date: new FormControl<DateRange | null>(null),
    listing_id: new FormControl<number | null>(null),
  });
  /**
   * Undefined until the first change, as valueChanges doesn't give the initial value; the count
   * then starts from an empty object and is 0.
   */
  private readonly value = toSignal(this.form.valueChanges);
  protected readonly isOpen = signal(false);
  /**
   * A property and a date range with one end filled in make 2, for a range counts once.
   */
  protected readonly count = computed(() => Object.values(this.value() ?? {}).filter(isAsked).length);

  constructor() {
    // The select gives the assignee as one text, while the list wants a type and an item. The
    // other values go out unchanged.
    this.form.valueChanges.subscribe(({ assignee, ...others }) =>
      this.filterChange.emit({ ...others, assignee: assignee ? toAssignee(assignee) : null }),
    );
  }
}

/**
 * A range is an object even when both its ends are empty, so its contents are looked at too. Being
 * a constant below the class, it may be used only after the module has loaded, which holds for the
 * computed count.
 */
const isAsked = (value: unknown): boolean => !!value && (typeof value !== 'object' || Object.values(value).some(Boolean));

/** A service pro may have the number of a colleague. */
function toAssignee(id: string): ThreadFilterValue['assignee'] {
  // The end of the text tells the type; whatever doesn't end as a professional does is taken for a
  // landlord.
  const type = id.endsWith(AssigneeType.Professional) ? AssigneeType.Professional : AssigneeType.Landlord;
  // The helper needs the same type to get the bare id out of the text. The result is taken to
  // exist, so the text must be one that the helper can read.
  return { type, item: { id: AssigneeFormHelper.getId({ id, type })! } };
}
