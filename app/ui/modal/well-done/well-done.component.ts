import { ChangeDetectionStrategy, Component, contentChild, input } from '@angular/core';
import { AssembledViewIconSuccessComponent } from '../../display/assembled-view/assembled-view-icon-success.component';
import { AssembledViewComponent } from '../../display/assembled-view/assembled-view.component';
import { WellDoneImageDirective, WellDoneTitleDirective } from './well-done-slots';

/** Tells that something went well. A page can also show it without a modal. */
@Component({
  selector: 'well-done',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class]': 'type()' },
  imports: [AssembledViewComponent, AssembledViewIconSuccessComponent, WellDoneTitleDirective],
  templateUrl: './well-done.component.html',
  styleUrl: './well-done.component.css',
})
export class WellDoneComponent {
  readonly type = input('default');
  /** The image and the title of a frame around this component, which it can't see itself. */
  readonly image = input<WellDoneImageDirective>();
  readonly title = input<WellDoneTitleDirective>();

  protected readonly ownImage = contentChild(WellDoneImageDirective);
  protected readonly ownTitle = contentChild(WellDoneTitleDirective);
}
