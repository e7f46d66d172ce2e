import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LeaseClassicEditor } from './lease-classic-editor';
import { LeaseClassicFormComponent } from './lease-classic-form.component';
import { LeaseClassicRenewEditor } from './lease-classic-renew-editor';

/** The same form, for the lease that follows. */
@Component({
  selector: 'lease-classic-renew',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseClassicFormComponent],
  template: `<lease-classic-form />`,
  providers: [{ provide: LeaseClassicEditor, useClass: LeaseClassicRenewEditor }],
})
export class LeaseClassicRenewComponent {}
