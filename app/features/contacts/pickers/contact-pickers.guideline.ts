/*
 * Shows the contact selects in their variants, each bound to a form control of its own: one
 * contact of any role, several owners, a service pro, a list narrowed to one name, and persons
 * handed over as plain options. Both creation directives are tried, the one for clients and the
 * one that takes a role. The first select also reports its chosen records through `clientChange`,
 * and the signal that stores them is printed as JSON below the fields.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import type { UserClientItem } from '../contact/api/user-client';
import { ContactSelectCreateDirective } from './contact-select-create.directive';
import { PersonSelectOptionService } from './person-select-option.service';
import { UserClientSelectCreateDirective } from './user-client-select-create.directive';
import { UserClientSelectComponent } from './user-client-select.component';

/** With the contacts of whoever is signed in. */
@Component({
  selector: 'guideline-contact-pickers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactSelectCreateDirective,
    JsonPipe,
    PicklineSelectComponent,
    ReactiveFormsModule,
    UserClientSelectComponent,
    UserClientSelectCreateDirective,
  ],
  template: `
    <section class="grid-form">
      <user-client-select
        allowClear
        class="g-col-md-12"
        label="One of all"
        [contactSelectCreate]="isProfessional"
        [formControl]="one"
        (clientChange)="clients.set($event)"
      />
      <user-client-select
        class="g-col-md-12"
        label="Several owners"
        type="multiple"
        userClientSelectCreate
        userClientSelectCreateRole="owner"
        [filter]="owners"
        [formControl]="several"
      />
      <user-client-select
        class="g-col-md-12"
        label="A service pro"
        userClientSelectCreate
        userClientSelectCreateRole="professional"
        [filter]="professionals"
        [formControl]="professional"
      />
      <user-client-select class="g-col-md-12" label="The only one" [filter]="only" [formControl]="alone" />
      <pickline-select class="g-col-md-12" label="Persons outside the address book" [formControl]="person" [options]="persons" />
    </section>
    <code>{{ clients() | json }}</code>
  `,
})
export default class ContactPickersGuideline {
  /**
   * Called once while the component is created; false turns the offer of the first select off,
   * although the directive stays attached.
   */
  protected readonly isProfessional = inject(UserService).isProfessional();
  /**
   * Whole records as the select emits them, whereas `one` holds just the id.
   */
  protected readonly clients = signal<readonly UserClientItem[]>([]);
  protected readonly one = new FormControl<number | null>(null);
  /**
   * An array of ids, as its select is of type multiple.
   */
  protected readonly several = new FormControl<number[]>([]);
  protected readonly professional = new FormControl<number | null>(null);
  protected readonly alone = new FormControl<number | null>(null);
  protected readonly person = new FormControl<number | null>(null);

  protected readonly owners = { roles: [UserClientRole.Owner] };
  protected readonly professionals = { roles: [UserClientRole.Professional] };
  /**
   * Narrows the list by name, which shows the preselection at work when a single contact matches.
   */
  protected readonly only = { search: 'Diego Moreno' };
  /**
   * Both read `Ada Berg`, so the email in the note is what tells ids 1 and 2 apart.
   */
  protected readonly persons = inject(PersonSelectOptionService).transformToOptions([
    { id: 1, first_name: 'Ada', last_name: 'Berg', email: 'ada@mail.test' },
    { id: 2, first_name: 'Ada', last_name: 'Berg', email: 'berg@mail.test' },
  ]);
}
