/*
 * Puts the choice of the home and the term of the lease side by side, both working on the same
 * property form, so what one enters the other can see.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LeaseHomeComponent } from '../../shared/lease-home.component';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import { LeaseClassicTermComponent } from './lease-classic-term.component';

/** Which home, and for how long. */
@Component({
  selector: 'lease-classic-property',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseClassicTermComponent, LeaseHomeComponent],
  template: `
    <lease-home [form]="parentForm().formGroup" [leaseId]="leaseId()" />
    <lease-classic-term [parentForm]="parentForm()" />
  `,
  host: { class: 'grid-form' },
})
export class LeaseClassicPropertyComponent {
  readonly parentForm = input.required<LeaseClassicPropertyForm>();
  /**
   * May be left out, and is then handed on as undefined.
   */
  readonly leaseId = input<number>();
}
