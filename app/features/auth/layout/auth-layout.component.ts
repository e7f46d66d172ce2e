/*
 * Holds what the sign-in pages share around their content: the width class, the loading flag and a
 * class on body that lasts as long as the component. Screens set the width through
 * AuthLayoutService, and the signal read here follows them.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, DestroyRef, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';
import { PreloaderComponent } from '@app/ui/services/progress/preloader.component';
import { UIRouterModule } from '@uirouter/angular';
import { AuthBgComponent } from './auth-bg.component';
import { AuthHeaderComponent } from './auth-header.component';
import { AuthLayoutService } from './auth-layout.service';

/** The frame of all sign-in pages. */
@Component({
  selector: 'auth-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthBgComponent, AuthHeaderComponent, PreloaderComponent, UIRouterModule],
  templateUrl: './auth-layout.component.html',
  host: { class: 'l-auth' },
})
export class AuthLayoutComponent {
  protected readonly contentClass = inject(AuthLayoutService).contentClass;
  /**
   * Undefined until value$ first emits.
   */
  protected readonly isLoading = toSignal(inject(LoadingBarService).value$);

  constructor() {
    const { classList } = inject(DOCUMENT).body;
    // Brands dress the sign-in pages by it, and what opens over them.
    classList.add('is-auth');
    // body lies outside this component, so Angular would not take the class off with it; without
    // this, pages opened later would keep the class.
    inject(DestroyRef).onDestroy(() => classList.remove('is-auth'));
  }
}
