import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { catchError, of, startWith, switchMap } from 'rxjs';
import { OtherTenantsService } from './other-tenants.service';

/** The home that somebody moves into. */
@Component({
  selector: 'lease-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    ReactiveFormsModule,
    UnitSelectComponent,
  ],
  template: `
    <div align="half-width" takesOnlyUnit [formGroup]="form()" [propertyGroup]="form()">
      <property-select class="property-select" formControlName="property_id" i18n-label label="Property" propertySelectCreate />
      <unit-select *propertyGroupMulti class="unit-select" formControlName="unit_id" i18n-label label="Unit" preselect />
    </div>
    @if (others().length) {
      <explanation-message data-test="other-tenants" role="status" type="warning">
        <explanation-message-title i18n>This home is let already</explanation-message-title>
        @for (other of others(); track $index) {
          <explanation-message-description>{{ other }}</explanation-message-description>
        }
      </explanation-message>
    }
  `,
  styles: `
    explanation-message {
      margin-top: var(--space-4);
    }
  `,
})
export class LeaseHomeComponent {
  /** With `property_id` and `unit_id`, and the terms of the lease, where they stand there too. */
  readonly form = input.required<FormGroup>();
  /** Of one that is changed. */
  readonly leaseId = input<number>();

  private readonly otherTenantsService = inject(OtherTenantsService);

  private readonly value = controlValueSignal<FormGroup>(() => this.form());
  private readonly leases = toSignal(
    toObservable(computed(() => this.value()['unit_id'] as number | null)).pipe(
      switchMap((id) =>
        id
          ? this.otherTenantsService.getLeases(id, withoutNotice()).pipe(
              startWith([]),
              catchError(() => of([])),
            )
          : of([]),
      ),
    ),
    { initialValue: [] },
  );
  protected readonly others = computed(() => this.otherTenantsService.describe(this.leases(), { ...this.value(), id: this.leaseId() }));
}
