import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { ImageUrlPipe } from '../media/image-url.pipe';

/** Stands in a panel or form, or with `absolute` over its content, while that waits for its data. */
@Component({
  selector: 'loading-bar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImageUrlPipe],
  template: `
    <div class="m-loading-bar--small" role="status">
      <img width="40" height="40" i18n-alt alt="Loading" [src]="'shared/preloader/preloader.svg' | imageUrl" />
      <span aria-hidden="true" i18n>Loading</span>
    </div>
  `,
  styleUrl: './loading-bar.component.css',
  host: { class: 'flex-height', '[class.absolute]': 'absolute()' },
})
export class LoadingBarComponent {
  readonly absolute = input(false, { transform: booleanAttribute });
}
