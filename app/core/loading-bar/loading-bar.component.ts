import { ApplicationRef, ChangeDetectionStrategy, Component, DOCUMENT, type Injector, createComponent, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { ProgressBarService } from '../http/progress-bar.service';
import { LoadingBarService, unlessQuick } from './loading-bar.service';

/** For the eye alone: what is still to come says so itself, by `aria-busy`. */
@Component({
  selector: 'top-loading-bar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (value() || isRequesting()) {
      <div aria-hidden="true" class="bar" animate.leave="is-done"></div>
    }
  `,
  styleUrl: './loading-bar.component.css',
})
export class LoadingBarComponent {
  protected readonly value = toSignal(inject(LoadingBarService).value$);
  protected readonly isRequesting = toSignal(
    inject(ProgressBarService).updateProgressBar$.pipe(
      map((state) => state === 'query'),
      unlessQuick(),
    ),
  );
}

/** The page has one bar, whichever screen or generation is in view. */
export function addLoadingBar(injector: Injector): void {
  const app = injector.get(ApplicationRef);
  const bar = createComponent(LoadingBarComponent, { environmentInjector: app.injector });
  app.attachView(bar.hostView);
  injector.get(DOCUMENT).body.append(bar.location.nativeElement);
}
