/*
 * Prints the count behind a plus sign, so 3 reads "+3", in a circle sized by the hosted
 * `AvatarSizeDirective`. Zero isn't hidden: it reads "+0".
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AvatarSizeDirective } from './avatar-size.directive';
import './avatar.css';

/** How many more there are beside the avatars that show. */
@Component({
  selector: 'avatar-counter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [{ directive: AvatarSizeDirective, inputs: ['size'] }],
  host: { class: 'avatar-counter avatar-base' },
  template: `+{{ count() }}`,
})
export class AvatarCounterComponent {
  readonly count = input.required<number>();
}
