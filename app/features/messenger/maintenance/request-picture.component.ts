import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AvatarBaseDirective } from '@app/ui/display/avatar/avatar-parts';
import type { ThreadMaintenanceRequest } from '../api/message';

/** What a maintenance request is about, at a glance. */
@Component({
  selector: 'request-picture',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarBaseDirective],
  template: `
    <avatar-base role="img" size="lg" [attr.aria-label]="categories()?.[0]?.name" [title]="categories()?.[0]?.name ?? ''">
      <i class="ri-tools-line"></i>
    </avatar-base>
  `,
  styles: `
    :host {
      display: grid;
    }

    i {
      font-size: 22px;
      font-weight: 400;
    }
  `,
})
export class RequestPictureComponent {
  readonly categories = input<ThreadMaintenanceRequest['categories']>();
}
