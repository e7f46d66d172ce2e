import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { SwipeDirective } from '../swipe/swipe.directive';
import { NotifyRef } from './notify-ref';
import { NotifyType } from './notify-type.options';

/** The frame of every notice: icon, title and close button in a row, then the body and the footer. */
@Component({
  selector: 'notify',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The region that holds the notices is no component; it is styled with them.
  encapsulation: ViewEncapsulation.None,
  hostDirectives: [SwipeDirective],
  host: {
    '[class]': 'notice.type',
    '[attr.role]': 'notice.type === error ? "alert" : null',
    '[style.--notify-time.ms]': 'notice.animationTime',
  },
  templateUrl: './notify.component.html',
  styleUrl: './notify.component.css',
})
export class NotifyComponent {
  protected readonly notice = inject(NotifyRef);
  protected readonly error = NotifyType.Error;

  constructor() {
    const swipe = inject(SwipeDirective);
    swipe.config.set({ animationTime: this.notice.animationTime, translateXValue: 'calc(100% + 15px)' });
    swipe.closeStart.subscribe(() => this.notice.close());
  }
}
