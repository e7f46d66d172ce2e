import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AlignType } from '../forms/options/align-type.options';
import { PermissionPlaceholderComponent } from './permission-placeholder.component';

/** The whole page in place of one that a team member may not open. Its content is the title. */
@Component({
  selector: 'permission-placeholder-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'flex-height' },
  imports: [PermissionPlaceholderComponent],
  template: `
    <h1><ng-content /></h1>
    <div [class]="'container ' + setContainerClass()">
      <permission-placeholder background="gray" [align]="align()" [columns]="columns()" />
    </div>
  `,
  styles: `
    h1 {
      margin-bottom: var(--space-4);
    }
  `,
})
export class PermissionPlaceholderLayoutComponent {
  readonly columns = input(1);
  readonly align = input<`${AlignType}`>(AlignType.Column);
  readonly setContainerClass = input('');
}
